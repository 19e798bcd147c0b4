import type { ApiError } from '@/services/api/apiError'
import { TWO_FA_ERROR_CODE } from '@/services/api/zorviApi'
import { LOGIN_FLOW_ENUM, type LoginRequest } from '../authModel'

type RefusedLogin =
  /** The device is new: the server has mailed a code. */
  | 'emailCodeDemanded'
  /** A new PIN is proven by SMS; the server has sent the code. */
  | 'smsCodeDemanded'
  /** The login only asked for a code. */
  | 'codeSent'
  | 'failed'

interface Refusal {
  error: ApiError
  /** "2FA" for a login sent by a screen that takes the code. */
  flow?: `${LOGIN_FLOW_ENUM}`
  isResetPinFlow: boolean
}

/** What a refused login means. A code or one-time token that was sent along and refused has served its turn. */
export function classifyLoginError({ error, flow, isResetPinFlow }: Refusal): RefusedLogin {
  const { otpChannel, otpCode, otpToken } = error.reqData as Partial<LoginRequest>
  if (error.internalErrorCode !== TWO_FA_ERROR_CODE || otpCode || otpToken) return 'failed'
  if (!otpChannel) return 'emailCodeDemanded'
  const isAskedByCodeScreen = flow === LOGIN_FLOW_ENUM.TWO_FACTOR_AUTH
  return isResetPinFlow && !isAskedByCodeScreen ? 'smsCodeDemanded' : 'codeSent'
}
