import type { ApiError } from '@/services/api/apiError'
import { TWO_FA_ERROR_CODE } from '@/services/api/zorviApi'
import { LOGIN_FLOW_ENUM, type LoginRequest } from '../authModel'

type RefusedLogin =
  /** The device is new, and the server has sent a code by email. */
  | 'emailCodeDemanded'
  /** A new PIN must be confirmed by SMS, and the server has sent the code. */
  | 'smsCodeDemanded'
  /** The request was only for a new code, which has been sent. */
  | 'codeSent'
  | 'failed'

interface Refusal {
  error: ApiError
  /** "2FA" if a code screen sent the login. */
  flow?: `${LOGIN_FLOW_ENUM}`
  isResetPinFlow: boolean
}

/** Classifies a refused login. A code or one-time token that was part of the request can't be used again. */
export function classifyLoginError({ error, flow, isResetPinFlow }: Refusal): RefusedLogin {
  const { otpChannel, otpCode, otpToken }: Partial<LoginRequest> = error.reqData ?? {}
  if (error.internalErrorCode !== TWO_FA_ERROR_CODE || otpCode || otpToken) return 'failed'
  if (!otpChannel) return 'emailCodeDemanded'
  const isSentByCodeScreen = flow === LOGIN_FLOW_ENUM.TWO_FACTOR_AUTH
  return isResetPinFlow && !isSentByCodeScreen ? 'smsCodeDemanded' : 'codeSent'
}
