import { useEffect, useEffectEvent, useRef } from 'react'
import type { ApiError } from '@/services/api/apiError'
import { useBottomSheetModal } from '@/services/messageSheet/messageSheetStore'
import { showError } from '@/services/messageSheet/showError'
import { useShownMessage } from '@/services/messageSheet/useShownMessage'
import { navigationRef } from '@/services/navigation/navigationRef'
import { useScreenNavigation } from '@/services/navigation/useScreenNavigation'
import { useSheetState } from '@/ui/messageSheet/sheetController'
import type { OperationFailure } from './createWalletOperation'
import { uncertaintyText } from './uncertaintyText'

/** Read on any page, where the reason alone would not say what it is about. */
const FAILED = 'Your last payment failed, and no money has gone'

/** On its way out a message has been read, and under another sheet it never will be. */
function canBeRead() {
  const { isVisibleWithContent: message, isVisibleWithComponent } = useBottomSheetModal.getState()
  const { phase, shown } = useSheetState.getState()
  return !isVisibleWithComponent && !(phase === 'closing' && shown.message === message)
}

/**
 * Tells of a failed payment. Only its review repeats it: over any other page a press would pay anew. So the message says
 * what is true where it is read, also one that is still open, or that waits for the same PIN as the link that covers or
 * closes the review.
 */
export function useFailureMessage(onFailed: (failure: OperationFailure) => unknown) {
  const { isInUse } = useScreenNavigation()
  const sheet = useShownMessage()
  // The next review can stand on the same page.
  const isHere = useRef(true)
  const told = useRef<{ failure: OperationFailure; text?: string }>(undefined)

  const isReviewShown = () => isHere.current && isInUse()

  /** What the customer reads in place of the reason. */
  function textOf({ error, isUncertain }: OperationFailure) {
    if (isUncertain) return uncertaintyText(error, isReviewShown())
    return isReviewShown() ? undefined : FAILED
  }

  function tell(failure: OperationFailure) {
    const text = textOf(failure)
    told.current = { failure, text }
    const error = text ? { ...(failure.error as ApiError), message: text } : failure.error
    // What else a review does then, such as leading back, would befall the next one on its page. From another page the
    // customer may return while the message is open: the reason replaces it, and the review leads back after that.
    sheet.watch(() => (isReviewShown() ? onFailed({ ...failure, error }) : showError(error)))
  }

  const putRight = useEffectEvent(() => {
    if (!told.current || !sheet.isOpen() || !canBeRead()) return
    const { failure, text } = told.current
    if (textOf(failure) !== text) tell(failure)
  })
  useEffect(() => navigationRef.addListener('state', () => putRight()), [])
  useEffect(() => {
    isHere.current = true
    return () => {
      isHere.current = false
      putRight()
    }
  }, [])

  return tell
}
