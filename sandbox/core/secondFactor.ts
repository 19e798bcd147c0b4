import type { Context } from 'hono'
import { checkPin } from './accounts'
import { Refusal } from './responses'
import { sendCodeByMail, takeGrant } from './messages'
import type { Sandbox } from './sandbox'
import type { Account, SecondFactor } from './state'

const UUID = /[0-9a-f]{8}(-[0-9a-f]{4}){3}-[0-9a-f]{12}/g

/**
 * Refuses a request until the app sends it again with its second factor. `needed` is the factor that the endpoint
 * asks for. A setting for the request's path overrides it.
 */
export function demandSecondFactor(c: Context, sandbox: Sandbox, account: Account, needed?: SecondFactor) {
  const path = c.req.path.replace(/^.*?\/(api|cds)\//, '').replace(UUID, '*')
  const kind = sandbox.state.settings.secondFactors[path] ?? needed
  if (!kind) return
  const { email } = account
  const code = c.req.header('X-Two-Factor-Code')
  const token = c.req.header('X-Two-Factor-Token')

  if (c.req.header('X-Two-Factor-Type') !== kind || !(code || token)) {
    if (kind === 'EMAIL')
      sendCodeByMail(c, sandbox, 'Confirm this action', { purpose: 'second-factor', email })
    throw new Refusal(403, 'Please confirm this action', {
      code: 'notAllowed',
      headers: { 'x-two-factor-type': kind },
    })
  }
  if (kind === 'PIN_CODE') checkPin(sandbox, account, code ?? '')
  else if (!takeGrant(sandbox, { purpose: 'second-factor', email, code, token })) {
    throw new Refusal(403, 'This code is wrong or has expired', { code: 'wrongCode' })
  }
}
