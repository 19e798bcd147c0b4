import { useId } from 'react'
import type { ApiError } from '@/services/api/apiError'
import { navigate } from '@/services/navigation/navigate'
import { ROUTES } from '@/services/navigation/routes'
import { useAuthenticationStore } from '@/services/session/authenticationStore'
import { LOGIN_FLOW_ENUM, type LoginRequest, type LoginResponse } from '../authModel'
import { classifyLoginError } from './classifyLoginError'

interface RefusedLogin {
  error: ApiError
  /** Called if the login succeeds on a code screen. */
  onSuccessHandler: (response: LoginResponse) => unknown
  /** Called if the server has refused the login for another reason than a missing code. */
  onErrorHandler: (error: ApiError) => unknown
  flow?: `${LOGIN_FLOW_ENUM}`
}

/** For a refused login: opens the screen for the code that the server demands. */
export function useHandleTwoFactorAuth() {
  const id = useId()

  function handleTwoFactorAuth({ error, onSuccessHandler, onErrorHandler, flow }: RefusedLogin) {
    const { isResetPinFlow } = useAuthenticationStore.getState()
    const refusal = classifyLoginError({ error, flow, isResetPinFlow })
    if (refusal === 'failed') return onErrorHandler(error)
    if (refusal === 'codeSent') return

    const { email, pin } = error.reqData as unknown as LoginRequest
    navigate(refusal === 'emailCodeDemanded' ? ROUTES.VerifyEmail : ROUTES.VerifyPhone, {
      id: `login ${id}`,
      flow: LOGIN_FLOW_ENUM.TWO_FACTOR_AUTH,
      twoFactorAuthProps: { email, pin, on2FaSuccess: onSuccessHandler },
    })
  }
  return { handleTwoFactorAuth }
}
