import { getClipboardText } from '@/platform/clipboard'
import { errorAlert } from '../toasts/toasts'
import { removeWhitespace } from './removeWhitespace'

/** Replaces the text of a field for an address or a code with the copied one. A browser can refuse to give it. */
export async function pasteInto(put: (text: string) => void) {
  const text = await getClipboardText()
  if (text !== undefined) put(removeWhitespace(text))
  if (!text) errorAlert('There is no text to paste')
}
