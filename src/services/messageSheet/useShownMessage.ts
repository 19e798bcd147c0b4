import { useRef } from 'react'
import { useBottomSheetModal } from './messageSheetStore'

/** Tells whether a message of this screen is still open. Show the message inside `watch`. */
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
