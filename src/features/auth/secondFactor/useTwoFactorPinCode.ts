import { useEffect, useEffectEvent } from 'react'
import { showError } from '@/services/messageSheet/showError'
import { goBack } from '@/services/navigation/navigate'
import { useScreenNavigation } from '@/services/navigation/useScreenNavigation'
import { useBiometrics } from '../biometrics'
import { resetBackgroundedAt, storedLogin } from '../login/storedLogin'
import { usePin } from '../pin/usePin'

/** Takes a PIN for somebody else: no check on the device, no count, no lock. The server judges it. */
export function useTwoFactorPinCode(onCodeEntered: (code: string) => unknown) {
  const moves = useScreenNavigation()

  // A biometric check can be passed when the app has begun to ask for its own PIN over this screen.
  const hand = (code: string) =>
    moves.run(() => {
      goBack()
      onCodeEntered(code)
    })

  const { pin, typePin, deletePin } = usePin()
  const { isBiometricsEnabled, prompt } = useBiometrics({
    onSuccess: () => hand(storedLogin.pin() ?? ''),
    onError: () => showError('Biometric authentication failed'),
  })

  const open = useEffectEvent(() => {
    resetBackgroundedAt()
    if (isBiometricsEnabled) void prompt()
  })
  useEffect(() => {
    open()
    return resetBackgroundedAt
  }, [])

  return {
    headerTitle: 'Just to be safe',
    headerSubtitle: 'Enter your PIN code to perform this action',
    pin,
    enterPin: (value: string) => {
      if (typePin(value)) hand(value)
    },
    deletePin,
    isBiometricsEnabled: Boolean(isBiometricsEnabled),
    onBiometricPrompt: () => void prompt(),
    handleBackButtonPress: goBack,
  }
}
