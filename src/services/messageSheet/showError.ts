import { useBottomSheetModal } from './messageSheetStore'
import { showThen } from './showThen'

const asMessage = (error: unknown) => ({ type: 'error', message: 'Error', subMessage: error })

/** Shows an error in the message sheet. `error` is a text, or a caught error with a `message`. */
export const showError = (error: unknown, onDismissAction?: () => unknown) =>
  useBottomSheetModal.getState().showModalWithMessage({ ...asMessage(error), onDismissAction })

/** Like `showError`, and calls `next` when the message has closed or another message has replaced it. */
export const showErrorThen = (error: unknown, next: () => unknown) => showThen(asMessage(error), next)

/** Like `showError`, for errors of the login. They show even while the PIN is due. */
export const showLoginError = (error: unknown) =>
  useBottomSheetModal.getState().showLoginMessage(asMessage(error))
