import { useState } from 'react'
import { useKycStore } from '@/features/customer/identity/kycStore'
import { TWO_FA_ERROR_CODE } from '@/services/api/zorviApi'
import { logger } from '@/services/log/logger'
import { showError } from '@/services/messageSheet/showError'
import { ROUTES } from '@/services/navigation/routes'
import { useScreenNavigation } from '@/services/navigation/useScreenNavigation'
import { useAuthenticationStore } from '@/services/session/authenticationStore'
import { useUserStore } from '@/services/user/userStore'
import { useResendOtp } from '../authApi'
import { AUTH_DEEPLINK_FEATURE_TYPES, TWO_FA_OTP_CHANNEL_ENUM, type LoginResponse } from '../authModel'
import { useBiometrics } from '../biometrics'
import { saveLogin } from '../tabSession'
import { formatFirstName } from '../formatName'
import { enterApp } from '../login/enterApp'
import { storedLogin } from '../login/storedLogin'
import { useFlowParams } from '../useFlowParams'
import { useResetPinFlowEnd } from '../useResetPinFlowEnd'
import { usePinLogin } from './usePinLogin'

export interface EnterPinParams {
  /** Passed by the account screen. Missing for a customer whose login is stored on this device. */
  loginUserEmail?: string
  /** Of a social sign-in. */
  otpToken?: string
}

export function useEnterPin() {
  // A link to this screen replaces the parameters while it is open.
  const [{ loginUserEmail, otpToken: givenToken }] = useState(useFlowParams<'EnterPin'>())
  const [email] = useState(() => storedLogin.email() ?? loginUserEmail ?? '')
  const [otpToken, setOtpToken] = useState(givenToken)
  const verifiedName = useKycStore.use.userKycInfo()?.verifiedData?.info?.firstName

  useResetPinFlowEnd()
  const navigation = useScreenNavigation()

  const { enableBiometrics } = useBiometrics({ onLoginSuccess: enterApp, onLoginError: enterApp })

  async function completeLogin(response: LoginResponse, pin: string) {
    saveLogin(response, email, pin)
    const user = await useUserStore.getState().fetchUserDetails()
    void logger.identify({ id: user?.id, email: user?.email })
    if (!loginUserEmail) return enterApp()
    await enableBiometrics()
  }

  const pinLogin = usePinLogin({
    credentials: () => ({
      email,
      ...(otpToken && { otpToken, otpChannel: TWO_FA_OTP_CHANNEL_ENUM.OAUTH }),
    }),
    mayUseStoredPin: !loginUserEmail,
    onSuccess: completeLogin,
    onRefused: error => {
      // The one-time token has been used. The next login needs a code by email.
      if (error.internalErrorCode === TWO_FA_ERROR_CODE) setOtpToken(undefined)
    },
  })

  const { resendOtp, isLoading: forgetLoading } = useResendOtp({
    onSuccessHandler: () =>
      navigation.run(() => {
        useAuthenticationStore.getState().setIsResetPinFlow(true)
        navigation.navigate(ROUTES.VerifyEmail, { email, flow: AUTH_DEEPLINK_FEATURE_TYPES.ResetPin })
      }),
    onErrorHandler: showError,
  })

  return {
    ...pinLogin,
    headerTitle: `Hi ${formatFirstName(verifiedName)} 👋`,
    headerSubtitle: 'Enter your PIN code to login',
    forgetLoading,
    handleForgetPin: () => resendOtp({ email }),
  }
}
