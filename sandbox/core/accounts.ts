import { createHmac, randomUUID } from 'node:crypto'
import type { Context } from 'hono'
import { FEATURE_FLAGS } from '@/services/flags/flagNames'
import { Refusal } from './responses'
import type { Sandbox } from './sandbox'
import type { Account } from './state'
import { readToken } from './tokens'

export const normalizeEmail = (email: string) => email.trim().toLowerCase()

export const findAccount = ({ state }: Sandbox, email: string) =>
  state.accounts.find(account => account.email === normalizeEmail(email))

export function addAccount({ state }: Sandbox, email: string): Account {
  const account: Account = {
    id: randomUUID(),
    email: normalizeEmail(email),
    status: 'USER_STATUS_ACTIVE',
    flags: Object.values(FEATURE_FLAGS),
    isEmailVerified: false,
    wrongPins: 0,
    lockedUntil: 0,
    devices: [],
    trustsNextDevice: false,
    sessions: [],
    pushTokens: [],
    cards: [],
    linkedWallets: [],
    recipients: [],
    signer: {
      address: null,
      passwordPlaces: {
        passwordStoredInICloud: false,
        passwordStoredInGoogleCloud: false,
        passwordInEmailConfirmed: false,
      },
    },
    ledger: [],
    operations: [],
    transactions: [],
  }
  state.accounts.push(account)
  return account
}

export const bearerOf = (c: Context) => (c.req.header('Authorization') ?? '').replace(/^Bearer /, '')

/** The account whose access token the request carries. */
export function accountOf(c: Context, { state, now }: Sandbox): Account {
  const id = readToken(bearerOf(c), 'access', state.secret, now())
  const account = state.accounts.find(candidate => candidate.id === id)
  if (!account) throw new Refusal(401, 'Please sign in again', { code: 'signedOut' })
  return account
}

export const deviceOf = (c: Context) => c.req.header('device_uuid') ?? ''

const hashOf = ({ state }: Sandbox, account: Account, pin: string) =>
  createHmac('sha256', state.secret).update(`${account.id} ${pin}`).digest('hex')

export function setPin(sandbox: Sandbox, account: Account, pin: string) {
  account.pinHash = hashOf(sandbox, account, pin)
  account.wrongPins = 0
  account.lockedUntil = 0
}

const MAX_WRONG_PINS = 5
const LOCKED_FOR = 5 * 60_000

/** Returns the account, or refuses a wrong PIN. After several wrong ones it refuses every PIN for a few minutes. */
export function checkPin(sandbox: Sandbox, account: Account | undefined, pin: string): Account {
  const now = sandbox.now()
  if (account && account.lockedUntil > now) {
    const minutes = Math.ceil((account.lockedUntil - now) / 60_000)
    throw new Refusal(429, `Too many wrong PINs. Please try again in ${minutes} min`, { code: 'locked' })
  }
  if (account?.pinHash && account.pinHash === hashOf(sandbox, account, pin)) {
    account.wrongPins = 0
    return account
  }
  if (account) {
    account.wrongPins += 1
    if (account.wrongPins >= MAX_WRONG_PINS) {
      account.wrongPins = 0
      account.lockedUntil = now + LOCKED_FOR
    }
  }
  throw new Refusal(401, 'Wrong PIN', { code: 'wrongPin' })
}
