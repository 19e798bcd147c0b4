import { useBottomSheetModal } from './messageSheetStore'

/** The message sheet with the server's text, or with the text given. */
export const showError = (error: unknown, onDismissAction?: () => unknown) =>
  useBottomSheetModal
    .getState()
    .showModalWithMessage({ type: 'error', message: 'Error', subMessage: error, onDismissAction })
