import { useBottomSheetModal, type MessageRequest } from './messageSheetStore'

/**
 * Shows a message and goes on once it is gone, however that came: closed by the customer or by its time, or
 * replaced by another message, which runs no `onDismissAction`.
 */
export function showThen(message: Omit<MessageRequest, 'onDismissAction'>, next: () => unknown) {
  let isOver = false
  const goOn = () => {
    if (isOver) return
    isOver = true
    stopWatching()
    next()
  }
  useBottomSheetModal.getState().showModalWithMessage({ ...message, onDismissAction: goOn })
  const shown = useBottomSheetModal.getState().isVisibleWithContent
  const stopWatching = useBottomSheetModal.subscribe(({ isVisibleWithContent: current }) => {
    if (current && current !== shown) goOn()
  })
}
