import { useState } from 'react'
import { hasNoResponse, type ApiError } from '@/services/api/apiError'
import { createMutationUnit } from '@/services/query/createMutationUnit'
import { postLoginUser } from '../authApi'
import type { LOGIN_FLOW_ENUM, LoginRequest, LoginResponse } from '../authModel'
import { useHandleTwoFactorAuth } from './useHandleTwoFactorAuth'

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
  const { handleTwoFactorAuth } = useHandleTwoFactorAuth()
  const [isHandlingSuccess, setIsHandlingSuccess] = useState(false)

  async function handleSuccess(response: LoginResponse, pin: string) {
    if (!isAwaited()) return
    await whileBusy(setIsHandlingSuccess, () => onSuccessHandler(response, pin))
  }

  const { loginUser, isLoading } = useLogin({
    onSuccessHandler: ({ response, pin }) => handleSuccess(response, pin),
    onErrorHandler: error => {
      if (!isAwaited()) return
      handleTwoFactorAuth({
        error,
        onSuccessHandler: response => handleSuccess(response, error.reqData.pin as string),
        onErrorHandler,
        flow,
      })
    },
  })
  return { loginUser, isLoading: isLoading || isHandlingSuccess }
}
