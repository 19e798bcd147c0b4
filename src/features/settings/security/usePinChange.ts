import { useEffect, useRef } from 'react'
import { storedLogin } from '@/features/auth/login/storedLogin'
import { useChangePinApi } from '@/features/auth/secondFactor/changePinApi'
import { useBottomSheetModal } from '@/services/messageSheet/messageSheetStore'
import { showError } from '@/services/messageSheet/showError'
import { navigate } from '@/services/navigation/navigate'
import { pageUnderLogin } from '@/services/navigation/pinScreen'
import type { ParamsOf } from '@/services/navigation/routeParams'
import { ROUTES } from '@/services/navigation/routes'
import { updateParams } from '@/services/navigation/updateParams'

type PinPage = Extract<ParamsOf<'SetPin'>, { changePinProps: object }>['changePinProps']

/** Asks for the current PIN and then for the new one. Both steps use the same page and only change its texts. */
export function usePinChange() {
  /** `newPin` is needed until its request has ended. While `oldPin` is empty, the page asks for it first. */
  const pins = useRef({ oldPin: '', newPin: '' })

  const { changePin, isLoading } = useChangePinApi({
    onSuccessHandler() {
      const { newPin } = pins.current
      if (storedLogin.pin()) storedLogin.setPin(newPin)
      // The page is still open, and the customer can enter another new PIN there. Its old PIN is then this one.
      if (pins.current.oldPin) pins.current.oldPin = newPin
      useBottomSheetModal.getState().showModalWithMessage({
        type: 'success',
        message: 'PIN updated',
        subMessage: 'You account is secure with a new PIN',
      })
    },
    onErrorHandler: showError,
    // Don't ask for the second factor if the customer has left the page, or has started again with the old PIN.
    onSecondFactorDemanded: () => !!pins.current.oldPin && pageUnderLogin()?.name === ROUTES.SetPin,
  })

  const oldPinPage: PinPage = {
    changePinHeaderTitle: 'Enter current PIN code',
    changePinHeaderSubtitle: 'To make sure it’s you',
    onPinEntered(oldPin) {
      pins.current.oldPin = oldPin
      updateParams(ROUTES.SetPin, { changePinProps: newPinPage })
    },
  }
  const newPinPage: PinPage = {
    changePinHeaderTitle: 'Set a new PIN code',
    changePinHeaderSubtitle: 'To secure your account and safely access from other devices',
    onPinEntered(newPin) {
      pins.current.newPin = newPin
      changePin({ ...pins.current })
    },
  }

  /**
   * A request can still be in flight when the customer leaves the page and opens it again. The page then shows that it
   * is loading until the response arrives.
   */
  const currentPage = () => ({
    ...(pins.current.oldPin ? newPinPage : oldPinPage),
    isChangePinLoading: isLoading,
  })

  const wasLoading = useRef(isLoading)
  useEffect(() => {
    if (wasLoading.current === isLoading) return
    wasLoading.current = isLoading
    updateParams(ROUTES.SetPin, { changePinProps: currentPage() })
  })

  return () => {
    pins.current.oldPin = ''
    navigate(ROUTES.SetPin, { changePinProps: currentPage() })
  }
}
