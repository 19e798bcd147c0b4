import { useState } from 'react'
import { showError } from '@/services/messageSheet/showError'
import { useSheetState } from './sheetController'

/** Long enough to press the way back, which the message covers. */
const QUIET = 5000

/**
 * Tells of a failure that comes again and again, like that of a price that is asked for every second. Whoever closes
 * the message is left alone for some seconds: the next one would lie over the page before anybody could leave it.
 */
export function useRepeatedError() {
  const [show] = useState(() => {
    let quietUntil = 0
    const beQuiet = () => {
      quietUntil = Date.now() + QUIET
    }
    return (error: unknown) => {
      const isClosing = useSheetState.getState().phase === 'closing'
      if (!isClosing && Date.now() >= quietUntil) showError(error, beQuiet)
    }
  })
  return show
}
