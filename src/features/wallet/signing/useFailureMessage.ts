import { useEffect, useEffectEvent, useRef } from 'react'
import type { ApiError } from '@/services/api/apiError'
import { showError } from '@/services/messageSheet/showError'
import { useOwnSheet } from '@/services/messageSheet/useOwnSheet'
import { useScreenMoves } from '@/services/navigation/useScreenMoves'
import type { OperationFailure } from './createWalletOperation'
import { uncertaintyText } from './uncertaintyText'

/** Read on any page, where the reason alone would not say what it is about. */
const FAILED = 'Your last payment failed, and no money has gone'

/**
 * Tells of a failed payment. Once its review is gone, only the message is left of that, and it says what is true without
 * the review: also one that is still open, or that has waited for the same PIN as the link that closes the review.
 */
export function useFailureMessage(onFailed: (failure: OperationFailure) => unknown) {
  const { isInUse } = useScreenMoves()
  const sheet = useOwnSheet()
  // The next review can stand on the same page.
  const isHere = useRef(true)
  const last = useRef<OperationFailure>(undefined)

  /** What the customer reads in place of the reason. */
  function textOf({ error, isUncertain }: OperationFailure) {
    if (isUncertain) return uncertaintyText(error, isHere.current && isInUse())
    return isHere.current ? undefined : FAILED
  }

  function tell(failure: OperationFailure) {
    last.current = failure
    const message = textOf(failure)
    const error = message ? { ...(failure.error as ApiError), message } : failure.error
    // What else a review does then, such as leading back, would befall the next one on its page.
    sheet.watch(() => (isHere.current ? onFailed({ ...failure, error }) : showError(error)))
  }

  const tellAgain = useEffectEvent(() => {
    if (last.current && sheet.isOpen()) tell(last.current)
  })
  useEffect(() => {
    isHere.current = true
    return () => {
      isHere.current = false
      tellAgain()
    }
  }, [])

  return tell
}
