import type { ShowAlert } from './contract'
import { askDialog } from './queue'

export { DialogHost } from './DialogHost'
export { askDialog } from './queue'

/**
 * A browser's own alert cannot show custom buttons, so this opens a dialog instead. If the user cancels it, the action
 * of the "cancel" button runs, if there is one.
 */
export const showAlert: ShowAlert = (title, message, buttons = [{ text: 'OK' }], options) => {
  const cancel = buttons.find(button => button.style === 'cancel')
  void askDialog({
    title,
    message,
    buttons: buttons.map(({ text, style }, index) => ({ key: String(index), text, style })),
    cancelable: options?.cancelable ?? cancel !== undefined,
  }).then(answer => (answer ? buttons[Number(answer.button)] : cancel)?.onPress?.())
}
