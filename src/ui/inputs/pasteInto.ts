import { getClipboardText } from '@/platform/clipboard'
import { errorAlert } from '../toasts/toasts'
import { removeWhitespace } from './removeWhitespace'

/** Replaces the text of a field for an address or a code with the clipboard's text. A browser can deny access to it. */
export async function pasteInto(put: (text: string) => void) {
  const text = await getClipboardText()
  if (text !== undefined) put(removeWhitespace(text))
  if (!text) errorAlert('There is no text to paste')
}
