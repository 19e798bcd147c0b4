import { useEffect, useRef } from 'react'
import { storedLogin } from '@/features/auth/login/storedLogin'
import { useChangePinApi } from '@/features/auth/secondFactor/changePinApi'
import { useBottomSheetModal } from '@/services/messageSheet/messageSheetStore'
import { showError } from '@/services/messageSheet/showError'
import { navigate } from '@/services/navigation/navigate'
import { ROUTES } from '@/services/navigation/routes'
import { updateParams } from '@/services/navigation/updateParams'

/** Asks for the old PIN and then for the new one, on one page that is only labelled anew in between. */
export function usePinChange() {
  const pins = useRef({ oldPin: '', newPin: '' })

  const { changePin, isLoading } = useChangePinApi({
    onSuccessHandler() {
      if (storedLogin.pin()) storedLogin.setPin(pins.current.newPin)
      useBottomSheetModal.getState().showModalWithMessage({
        type: 'success',
        message: 'PIN updated',
        subMessage: 'You account is secure with a new PIN',
      })
    },
    onErrorHandler: showError,
  })

  const newPinPage = (isChangePinLoading: boolean) => ({
    changePinHeaderTitle: 'Set a new PIN code',
    changePinHeaderSubtitle: 'To secure your account and safely access from other devices',
    isChangePinLoading,
    onPinEntered(newPin: string) {
      pins.current.newPin = newPin
      changePin({ ...pins.current })
    },
  })

  const wasLoading = useRef(isLoading)
  useEffect(() => {
    if (wasLoading.current === isLoading) return
    wasLoading.current = isLoading
    updateParams(ROUTES.SetPin, { changePinProps: newPinPage(isLoading) })
  })

  return () =>
    navigate(ROUTES.SetPin, {
      changePinProps: {
        changePinHeaderTitle: 'Enter current PIN code',
        changePinHeaderSubtitle: 'To make sure it’s you',
        onPinEntered(oldPin) {
          pins.current.oldPin = oldPin
          updateParams(ROUTES.SetPin, { changePinProps: newPinPage(false) })
        },
      },
    })
}
