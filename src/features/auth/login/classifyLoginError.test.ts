import { expect, it } from 'vitest'
import { classifyLoginError } from './classifyLoginError'

const DEMAND = 2003
const pinOnly = { email: 'ana@example.com', pin: '123456' }

it.each([
  ['a wrong PIN', 1001, {}, 'failed'],
  ['a new device', DEMAND, {}, 'emailCodeDemanded'],
  ['a new device during a PIN reset', DEMAND, { isResetPinFlow: true }, 'emailCodeDemanded'],
  ['the login with a new PIN', DEMAND, { otpChannel: 'SMS', isResetPinFlow: true }, 'smsCodeDemanded'],
  ['"Resend code"', DEMAND, { otpChannel: 'EMAIL', flow: '2FA' }, 'codeSent'],
  [
    '"Resend code" during a reset',
    DEMAND,
    { otpChannel: 'SMS', flow: '2FA', isResetPinFlow: true },
    'codeSent',
  ],
  ['a wrong code', DEMAND, { otpChannel: 'EMAIL', otpCode: '000000', flow: '2FA' }, 'failed'],
  ['a spent link', DEMAND, { otpChannel: 'EMAIL', otpToken: 'old', flow: '2FA' }, 'failed'],
  ['a spent token of a social sign-in', DEMAND, { otpChannel: 'OAUTH', otpToken: 'old' }, 'failed'],
  ['no network', undefined, { otpChannel: 'SMS', flow: '2FA' }, 'failed'],
] as const)('classifies %s', (_, internalErrorCode, given, expected) => {
  const {
    flow,
    isResetPinFlow = false,
    ...otp
  } = given as Record<string, unknown> & { isResetPinFlow?: boolean }
  const error = { internalErrorCode, reqData: { ...pinOnly, ...otp } }
  expect(classifyLoginError({ error, flow: flow as '2FA' | undefined, isResetPinFlow })).toBe(expected)
})
