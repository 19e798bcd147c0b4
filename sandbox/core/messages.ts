import { randomUUID } from 'node:crypto'
import type { Context } from 'hono'
import type { Sandbox } from './sandbox'
import type { Grant, Message } from './state'

const MAX_MESSAGES = 200
const GRANT_LASTS = 15 * 60_000

/** The only one-time code of the sandbox. It is always the same. */
export const ONE_TIME_CODE = '123456'

/** Nothing is really sent: the terminal prints the message, and tests can read it. */
export function send(c: Context, sandbox: Sandbox, message: Omit<Message, 'id' | 'sentAt'>) {
  const { state, now, log } = sandbox
  const sent: Message = { ...message, id: randomUUID().slice(0, 8), sentAt: now() }
  state.messages = [...state.messages, sent].slice(-MAX_MESSAGES)
  const page = sent.link ? ` Button: ${new URL(`/mail/${sent.id}`, c.req.url)}` : ''
  log(`${sent.channel} to ${sent.to}: ${sent.text}${page}`)
}

interface NewGrant
  extends Pick<Grant, 'purpose' | 'email'>, Partial<Pick<Grant, 'code' | 'device' | 'phone'>> {}

export function addGrant({ state, now }: Sandbox, grant: NewGrant): Grant {
  const added: Grant = { ...grant, token: randomUUID(), expiresAt: now() + GRANT_LASTS }
  state.grants = [...state.grants.filter(({ expiresAt }) => expiresAt > now()), added]
  return added
}

/** Sends a mail with a code and a link. The customer can use either of them. */
export function sendCodeByMail(c: Context, sandbox: Sandbox, subject: string, grant: NewGrant) {
  const { token, email } = addGrant(sandbox, { ...grant, code: ONE_TIME_CODE })
  send(c, sandbox, {
    to: email,
    channel: 'EMAIL',
    subject,
    text: `${subject}: your code is ${ONE_TIME_CODE}.`,
    code: ONE_TIME_CODE,
    link: `${new URL(c.req.url).origin}/email-link?${token}`,
  })
}

export function sendCodeBySms(c: Context, sandbox: Sandbox, to: string, grant: NewGrant) {
  addGrant(sandbox, { ...grant, code: ONE_TIME_CODE })
  const text = `Your Zorvi code is ${ONE_TIME_CODE}.`
  send(c, sandbox, { to, channel: 'SMS', subject: 'Zorvi', text, code: ONE_TIME_CODE })
}

type Wanted = Partial<Omit<Grant, 'expiresAt' | 'purpose'>> & Pick<Grant, 'purpose'>

/** Finds the grant and deletes it, because each works once. */
export function takeGrant({ state, now }: Sandbox, wanted: Wanted): Grant | undefined {
  const given = Object.entries(wanted).filter(([, value]) => value !== undefined)
  const found = state.grants.findLast(
    grant => grant.expiresAt > now() && given.every(([key, value]) => grant[key as keyof Grant] === value),
  )
  if (found) state.grants = state.grants.filter(grant => grant !== found)
  return found
}
