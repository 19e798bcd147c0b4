import { useState } from 'react'
import { useBottomSheetModal } from '@/services/messageSheet/messageSheetStore'
import { showError } from '@/services/messageSheet/showError'
import { useSheetState } from './sheetController'

/** Long enough to press the back button, which the message covers. In milliseconds. */
const PAUSE = 5000

/**
 * Shows an error that occurs again and again, for example for a price that is fetched every second. It does not replace
 * a message that the customer is reading. After the customer has closed it, further errors are ignored for some
 * seconds. Otherwise, the next message would cover the page before the customer could leave it.
 *
 * With `keepsOpen` each error replaces the open message of the one before, so that it stays open while the errors go
 * on.
 *
 * The returned function returns whether it has shown the error.
 */
export function useThrottledError({ keepsOpen = false } = {}) {
  const [show] = useState(() => {
    let pausedUntil = 0
    let ownMessage: unknown
    const startPause = () => {
      pausedUntil = Date.now() + PAUSE
    }
    return (error: unknown) => {
      const { isVisibleWithContent, isVisibleWithComponent } = useBottomSheetModal.getState()
      const isOwnOpen = keepsOpen && isVisibleWithContent === ownMessage
      const isOtherOpen = (isVisibleWithContent && !isOwnOpen) || isVisibleWithComponent
      const isClosing = useSheetState.getState().phase === 'closing'
      if (isOtherOpen || isClosing || Date.now() < pausedUntil) return false
      showError(error, startPause)
      ownMessage = useBottomSheetModal.getState().isVisibleWithContent
      return true
    }
  })
  return show
}
