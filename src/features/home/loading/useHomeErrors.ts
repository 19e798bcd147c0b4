import { useEffect, useEffectEvent } from 'react'
import { useBottomSheetModal } from '@/services/messageSheet/messageSheetStore'
import { showError } from '@/services/messageSheet/showError'
import { useShownMessage } from '@/services/messageSheet/useShownMessage'
import { useScreenNavigation } from '@/services/navigation/useScreenNavigation'
import { lock } from '@/services/session/lock'

/**
 * Returns the function that shows an error of the data that the home loads.
 *
 * An open error is removed when the PIN becomes due, because everything that failed to load is requested again after
 * the PIN. Otherwise the old error would cover the home then, although the data may have loaded.
 */
export function useHomeErrors() {
  const { isInFront } = useScreenNavigation()
  const sheet = useShownMessage()
  const removeOldError = useEffectEvent(() => {
    if (sheet.isOpen()) useBottomSheetModal.getState().resetIsVisibleWithContent()
  })
  useEffect(() => lock.onChange(isPinDue => isPinDue && removeOldError()), [])

  // Other screens above the home load the same data. They show their own errors, which must not be replaced.
  return (error: unknown) => {
    if (isInFront()) sheet.watch(() => showError(error))
  }
}
