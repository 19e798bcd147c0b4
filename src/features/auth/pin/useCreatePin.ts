import { useRef, useState } from 'react'
import { hasNoResponse } from '@/services/api/apiError'
import { logger } from '@/services/log/logger'
import { useBottomSheetModal } from '@/services/messageSheet/messageSheetStore'
import { showError } from '@/services/messageSheet/showError'
import { navigate } from '@/services/navigation/navigate'
import { ROUTES } from '@/services/navigation/routes'
import { configurePushNotifications } from '@/services/push/deviceToken'
import { useAuthenticationStore } from '@/services/session/authenticationStore'
import { secureStorage } from '@/services/storage/secureStorage'
import { LOCAL_STORAGE_KEYS } from '@/services/storage/storageKeys'
import { USER_STATUS_ENUM, type UserDetails } from '@/services/user/userApi'
import { useUserStore } from '@/services/user/userStore'
import { useSetPinApi } from '../authApi'
import { TWO_FA_OTP_CHANNEL_ENUM, type LoginResponse } from '../authModel'
import { useBiometrics } from '../biometrics'
import { saveLogin } from '../tabSession'
import { enterApp } from '../login/enterApp'
import { useLoginUser } from '../login/useLoginUser'
import { useNewPin } from './useNewPin'

export interface CreatePinParams {
  email: string
  /** The code from the email of a PIN reset. */
  otpCode?: string
  /** The token from the phone verification, or from the link in the email of a PIN reset. */
  pinToken?: string
}

const isResetPinFlow = () => useAuthenticationStore.getState().isResetPinFlow

const showAccountInactive = (user?: UserDetails) =>
  useBottomSheetModal.getState().showModalWithMessage({
    type: 'waiting',
    message: 'Your account is not active yet',
    subMessage: 'We will let you know as soon as you can start',
    onDismissAction: () => {
      if (user?.status === USER_STATUS_ENUM.USER_STATUS_WAITLIST) navigate(ROUTES.WhiteList)
    },
  })

/** The last step of a sign-up and of a PIN reset: sets the PIN and signs in with it. */
export function useCreatePin({ email, otpCode, pinToken }: CreatePinParams) {
  const [acceptedPin, setAcceptedPin] = useState<string>()

  /** A PIN whose request got no response. The server may have stored it. */
  const uncertainPin = useRef<unknown>(undefined)

  const { submitPin, isLoading: isSetting } = useSetPinApi({
    onSuccessHandler: pin => {
      setAcceptedPin(pin)
      login(pin)
    },
    onErrorHandler: error => {
      const pin = error.reqData.pinCode as string
      const wasUncertain = pin === uncertainPin.current
      uncertainPin.current = hasNoResponse(error) ? pin : undefined
      // The server may refuse it because the first request did set it. A login finds out.
      if (wasUncertain && !hasNoResponse(error)) login(pin)
      else showError(error)
    },
  })

  const { loginUser, isLoading: isLoggingIn } = useLoginUser({
    onSuccessHandler: signIn,
    onErrorHandler: showError,
  })

  // After a reset the server demands an SMS code for the first login with the new PIN.
  const login = (pin: string) =>
    loginUser({ email, pin, ...(isResetPinFlow() && { otpChannel: TWO_FA_OTP_CHANNEL_ENUM.SMS }) })

  const { enableBiometrics } = useBiometrics({
    onSuccess: finish,
    onError: message => showError(message, finish),
  })

  async function signIn(response: LoginResponse, pin: string) {
    saveLogin(response, email, pin)
    if (!isResetPinFlow()) {
      secureStorage.set(LOCAL_STORAGE_KEYS.insecure.walletSetupStarted, new Date().toISOString())
    }
    await enableBiometrics()
  }

  async function finish() {
    void configurePushNotifications()
    try {
      const user = await useUserStore.getState().fetchUserDetails()
      void logger.identify({ id: user?.id, email: user?.email })
      if (user?.status === USER_STATUS_ENUM.USER_STATUS_ACTIVE) enterApp()
      else showAccountInactive(user)
    } catch (error) {
      showError(error)
    }
  }

  return useNewPin({
    isBusy: isSetting || isLoggingIn,
    onPin: pin => {
      // The token is valid once. If this PIN is already set, only the login has to be repeated.
      if (pin === acceptedPin) login(pin)
      else submitPin({ pinCode: pin, ...(otpCode ? { otpCode } : { token: pinToken }) })
    },
  })
}
