import { useBottomSheetModal, type MessageRequest } from './messageSheetStore'

/**
 * Shows a message and calls `next` when it is gone: after the user or the timer has closed it, or when another message
 * has replaced it. In the last case an `onDismissAction` would not run.
 */
export function showThen(message: Omit<MessageRequest, 'onDismissAction'>, next: () => unknown) {
  let isDone = false
  const callNext = () => {
    if (isDone) return
    isDone = true
    stopWatching()
    next()
  }
  useBottomSheetModal.getState().showModalWithMessage({ ...message, onDismissAction: callNext })
  const shown = useBottomSheetModal.getState().isVisibleWithContent
  const stopWatching = useBottomSheetModal.subscribe(({ isVisibleWithContent: current }) => {
    if (current && current !== shown) callNext()
  })
}
