/*
 * Opens sessions, each with a short access token and a refresh token that is stored with the
 * account, and exchanges a used refresh token for a new pair.
 */
import { randomUUID } from 'node:crypto'
import { Hono } from 'hono'
import { bearerOf } from '../core/accounts'
import { respond, Refusal } from '../core/responses'
import type { Sandbox } from '../core/sandbox'
import type { Account } from '../core/state'
import { writeToken } from '../core/tokens'

const MAX_SESSIONS = 20

export function openSession({ state, now }: Sandbox, account: Account) {
  const refreshToken = randomUUID()
  // New tokens go to the end, so the 21st session pushes out the oldest.
  account.sessions = [...account.sessions, refreshToken].slice(-MAX_SESSIONS)
  // The clock counts milliseconds and `exp` seconds.
  const exp = Math.floor(now() / 1000) + state.settings.accessTokenSeconds
  return { token: writeToken({ use: 'access', sub: account.id, exp }, state.secret), refreshToken }
}

export function sessionsApi(sandbox: Sandbox) {
  const api = new Hono()

  // A refresh token works once. This response has the new one as `refresh_token`, the login's response as
  // `refreshToken`.
  api.post('/refresh', c => {
    const used = bearerOf(c)
    const account = sandbox.state.accounts.find(({ sessions }) => sessions.includes(used))
    if (!account) throw new Refusal(401, 'Please sign in again', { code: 'signedOut' })
    // Removed before the new session opens, so that a full list of 20 loses no other device's
    // session.
    account.sessions = account.sessions.filter(session => session !== used)
    const { token, refreshToken } = openSession(sandbox, account)
    return respond(c, { token, refresh_token: refreshToken })
  })
  return api
}
