import { useBottomSheetModal } from './messageSheetStore'
import { showThen } from './showThen'

const asMessage = (error: unknown) => ({ type: 'error', message: 'Error', subMessage: error })

/** The message sheet with the server's text, or with the text given. */
export const showError = (error: unknown, onDismissAction?: () => unknown) =>
  useBottomSheetModal.getState().showModalWithMessage({ ...asMessage(error), onDismissAction })

/** The same, and goes on once it is gone, also when another message has taken its place. */
export const showErrorThen = (error: unknown, next: () => unknown) => showThen(asMessage(error), next)

/** The same for a login, which must be able to say what is wrong while its PIN is due. */
export const showLoginError = (error: unknown) =>
  useBottomSheetModal.getState().showLoginMessage(asMessage(error))
