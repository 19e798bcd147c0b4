import { useId, useState } from 'react'
import { hasNoResponse, type ApiError } from '@/services/api/apiError'
import { navigate } from '@/services/navigation/navigate'
import { ROUTES } from '@/services/navigation/routes'
import { createMutationUnit } from '@/services/query/createMutationUnit'
import { useAuthenticationStore } from '@/services/session/authenticationStore'
import { postLoginUser } from '../authApi'
import { LOGIN_FLOW_ENUM, type LoginRequest, type LoginResponse, type TwoFactorAuthProps } from '../authModel'
import { classifyLoginError } from './classifyLoginError'

interface LoginProps {
  /** Also called if the login succeeds on a code screen. `pin` is the PIN that the server accepted. */
  onSuccessHandler: (response: LoginResponse, pin: string) => unknown
  onErrorHandler: (error: ApiError) => unknown
  flow?: `${LOGIN_FLOW_ENUM}`
  /** Returns false once the caller no longer needs the response. Its handlers are then not called. */
  isAwaited?: () => boolean
}

interface Login extends LoginRequest {
  /** Called if no response arrived, so that nobody knows whether the PIN is right. */
  onNoResponse?: () => void
}

/** The status codes of a refused PIN. They count even if a proxy has replaced the body of the response. */
const isRefusal = ({ statusCode = 0 }: ApiError) => statusCode >= 400 && statusCode < 500

const useLogin = createMutationUnit('loginUser', async ({ onNoResponse, ...request }: Login) => {
  try {
    const response = await postLoginUser(request)
    return { response: response.data, pin: request.pin }
  } catch (error) {
    if (hasNoResponse(error) && !isRefusal(error as ApiError)) onNoResponse?.()
    throw error
  }
})

async function whileBusy(setIsBusy: (isBusy: boolean) => void, action: () => unknown) {
  setIsBusy(true)
  try {
    await action()
  } finally {
    setIsBusy(false)
  }
}

/**
 * Logs in, and opens the code screens that the server demands. It is loading until the success handler has finished.
 */
export function useLoginUser({ onSuccessHandler, onErrorHandler, flow, isAwaited = () => true }: LoginProps) {
  const id = useId()
  const [isHandlingSuccess, setIsHandlingSuccess] = useState(false)

  async function handleSuccess(response: LoginResponse, pin: string) {
    if (!isAwaited()) return
    await whileBusy(setIsHandlingSuccess, () => onSuccessHandler(response, pin))
  }

  const { loginUser, isLoading } = useLogin({
    onSuccessHandler: ({ response, pin }) => handleSuccess(response, pin),
    onErrorHandler: error => {
      if (!isAwaited()) return
      const { isResetPinFlow } = useAuthenticationStore.getState()
      const refusal = classifyLoginError({ error, flow, isResetPinFlow })
      if (refusal === 'failed') return onErrorHandler(error)
      if (refusal === 'codeSent') return

      const { email, pin } = error.reqData as unknown as LoginRequest
      const twoFactorAuthProps: TwoFactorAuthProps = {
        email,
        pin,
        on2FaSuccess: response => handleSuccess(response, pin),
      }
      navigate(refusal === 'emailCodeDemanded' ? ROUTES.VerifyEmail : ROUTES.VerifyPhone, {
        id: `login ${id}`,
        flow: LOGIN_FLOW_ENUM.TWO_FACTOR_AUTH,
        twoFactorAuthProps,
      })
    },
  })
  return { loginUser, isLoading: isLoading || isHandlingSuccess }
}
