import { useEffect, useEffectEvent, useRef } from 'react'
import type { ApiError } from '@/services/api/apiError'
import { errorText } from '@/services/api/errorText'
import { useBottomSheetModal } from '@/services/messageSheet/messageSheetStore'
import { showError } from '@/services/messageSheet/showError'
import { useShownMessage } from '@/services/messageSheet/useShownMessage'
import { navigationRef } from '@/services/navigation/navigationRef'
import { useScreenNavigation } from '@/services/navigation/useScreenNavigation'
import { useSheetState } from '@/ui/messageSheet/sheetController'
import { MISSING_SIGNATURE } from '../walletApi'
import type { OperationFailure } from './createWalletOperation'
import { uncertaintyText } from './uncertaintyText'

/** Shown on other screens, where the error alone wouldn't say that it is about a payment. */
const FAILED = 'Your last payment failed, and no money has gone'

/**
 * Whether the message is still worth correcting. The customer has already read a message that is closing, and will
 * never see one that lies under another sheet.
 */
function canBeRead() {
  const { isVisibleWithContent: message, isVisibleWithComponent } = useBottomSheetModal.getState()
  const { phase, shown } = useSheetState.getState()
  return !isVisibleWithComponent && !(phase === 'closing' && shown.message === message)
}

/**
 * Shows that a payment has failed. Only the payment's own review can repeat it: on any other page the customer would
 * pay a second time. So the text depends on the page in front. It is corrected when that page changes while the message
 * is open, or while the message waits for the PIN together with a link that covers or closes the review.
 */
export function useFailureMessage(onFailed: (failure: OperationFailure) => unknown) {
  const { isInUse } = useScreenNavigation()
  const sheet = useShownMessage()
  // The next review can open on the same page, so `isInUse` alone doesn't tell them apart.
  const isMounted = useRef(true)
  const shownFailure = useRef<{ failure: OperationFailure; text?: string }>(undefined)

  const isReviewShown = () => isMounted.current && isInUse()

  /** The text that replaces the error's own message. `undefined` keeps the error's own. */
  function textOf({ error, isUncertain }: OperationFailure) {
    if (isUncertain) return uncertaintyText(error, isReviewShown())
    // Without the wallet's key the recovery page is in front, and only the error's own message explains that page.
    return isReviewShown() || errorText(error) === MISSING_SIGNATURE ? undefined : FAILED
  }

  function showFailure(failure: OperationFailure) {
    const text = textOf(failure)
    shownFailure.current = { failure, text }
    const error = text ? { ...(failure.error as ApiError), message: text } : failure.error
    // Calls `onFailed` only while this review is in front. `onFailed` can also go back, which would close the next
    // review on the same page. If the customer returns to this review while the message is open, `correctMessage`
    // replaces the message, and `onFailed` runs then.
    sheet.watch(() => (isReviewShown() ? onFailed({ ...failure, error }) : showError(error)))
  }

  const correctMessage = useEffectEvent(() => {
    if (!shownFailure.current || !sheet.isOpen() || !canBeRead()) return
    const { failure, text } = shownFailure.current
    if (textOf(failure) !== text) showFailure(failure)
  })
  useEffect(() => navigationRef.addListener('state', () => correctMessage()), [])
  useEffect(() => {
    isMounted.current = true
    return () => {
      isMounted.current = false
      correctMessage()
    }
  }, [])

  return showFailure
}
