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

/** Asks for the old PIN and then for the new one, on one page that is only labelled anew in between. */
export function usePinChange() {
  /** The new one stays until its request has ended; without an old one that is asked for first. */
  const pins = useRef({ oldPin: '', newPin: '' })

  const { changePin, isLoading } = useChangePinApi({
    onSuccessHandler() {
      const { newPin } = pins.current
      if (storedLogin.pin()) storedLogin.setPin(newPin)
      // The page is still open for another one.
      if (pins.current.oldPin) pins.current.oldPin = newPin
      useBottomSheetModal.getState().showModalWithMessage({
        type: 'success',
        message: 'PIN updated',
        subMessage: 'You account is secure with a new PIN',
      })
    },
    onErrorHandler: showError,
    // Nobody who has left the page, or begun anew, is asked for a code.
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

  /** A request can outlast its page: who begins anew waits for its answer. */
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
