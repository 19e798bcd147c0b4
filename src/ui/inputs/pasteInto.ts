import { getClipboardText } from '@/platform/clipboard'
import { errorAlert } from '../toasts/toasts'

/** Puts what was copied into a field, in place of what was there. A browser can refuse to give it. */
export async function pasteInto(put: (text: string) => void) {
  const text = await getClipboardText()
  if (text !== undefined) put(text)
  if (!text) errorAlert('There is no text to paste')
}
