import { useId, useState } from 'react'
import type { ApiError } from '@/services/api/apiError'
import { navigate } from '@/services/navigation/navigate'
import { ROUTES } from '@/services/navigation/routes'
import { createMutationUnit } from '@/services/query/createMutationUnit'
import { useAuthenticationStore } from '@/services/session/authenticationStore'
import { postLoginUser } from '../authApi'
import { LOGIN_FLOW_ENUM, type LoginRequest, type LoginResponse, type TwoFactorAuthProps } from '../authModel'
import { judgeRefusedLogin } from './refusedLogin'

interface LoginProps {
  /** Also runs when the login succeeds on a code screen. The PIN is the one that was accepted. */
  onSuccessHandler: (answer: LoginResponse, pin: string) => unknown
  onErrorHandler: (error: ApiError) => unknown
  flow?: `${LOGIN_FLOW_ENUM}`
  /** False once nothing may come of an answer any more. */
  isAwaited?: () => boolean
}

const useLogin = createMutationUnit('loginUser', async (request: LoginRequest) => {
  const answer = await postLoginUser(request)
  return { answer: answer.data, pin: request.pin }
})

async function whileBusy(setIsBusy: (isBusy: boolean) => void, action: () => unknown) {
  setIsBusy(true)
  try {
    await action()
  } finally {
    setIsBusy(false)
  }
}

/** The login, with the code screens that the server may demand. It is busy until the success handler has ended. */
export function useLoginUser({ onSuccessHandler, onErrorHandler, flow, isAwaited = () => true }: LoginProps) {
  const id = useId()
  const [isGoingOn, setIsGoingOn] = useState(false)

  async function goOn(answer: LoginResponse, pin: string) {
    if (!isAwaited()) return
    await whileBusy(setIsGoingOn, () => onSuccessHandler(answer, pin))
  }

  const { loginUser, isLoading } = useLogin({
    onSuccessHandler: ({ answer, pin }) => goOn(answer, pin),
    onErrorHandler: error => {
      if (!isAwaited()) return
      const { isResetPinFlow } = useAuthenticationStore.getState()
      const refusal = judgeRefusedLogin({ error, flow, isResetPinFlow })
      if (refusal === 'failed') return onErrorHandler(error)
      if (refusal === 'codeSent') return

      const { email, pin } = error.reqData as unknown as LoginRequest
      const twoFactorAuthProps: TwoFactorAuthProps = {
        email,
        pin,
        on2FaSuccess: answer => goOn(answer, pin),
      }
      navigate(refusal === 'emailCodeDemanded' ? ROUTES.VerifyEmail : ROUTES.VerifyPhone, {
        id: `login ${id}`,
        flow: LOGIN_FLOW_ENUM.TWO_FACTOR_AUTH,
        twoFactorAuthProps,
      })
    },
  })
  return { loginUser, isLoading: isLoading || isGoingOn }
}
