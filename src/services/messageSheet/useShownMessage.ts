import { useRef } from 'react'
import { useBottomSheetModal } from './messageSheetStore'

/** Knows whether the message shown last by this screen is still open. */
export function useShownMessage() {
  const shown = useRef<unknown>(null)
  const current = () => useBottomSheetModal.getState().isVisibleWithContent
  return {
    watch(show: () => void) {
      show()
      shown.current = current()
    },
    isOpen: () => !!shown.current && shown.current === current(),
  }
}
