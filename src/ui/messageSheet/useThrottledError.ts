import { useState } from 'react'
import { useBottomSheetModal } from '@/services/messageSheet/messageSheetStore'
import { showError } from '@/services/messageSheet/showError'
import { useSheetState } from './sheetController'

/** Long enough to press the way back, which the message covers. */
const QUIET = 5000

/**
 * Tells of a failure that comes again and again, like that of a price that is asked for every second. It takes the
 * place of no message that is being read. Once it is closed the customer is left alone for some seconds: the next one
 * would lie over the page before anybody could leave it.
 */
export function useThrottledError() {
  const [show] = useState(() => {
    let quietUntil = 0
    const beQuiet = () => {
      quietUntil = Date.now() + QUIET
    }
    return (error: unknown) => {
      const { isVisibleWithContent, isVisibleWithComponent } = useBottomSheetModal.getState()
      const isRead = isVisibleWithContent || isVisibleWithComponent
      const isClosing = useSheetState.getState().phase === 'closing'
      if (!isRead && !isClosing && Date.now() >= quietUntil) showError(error, beQuiet)
    }
  })
  return show
}
