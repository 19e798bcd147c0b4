import { getClipboardText } from '@/platform/clipboard'
import { errorAlert } from '../toasts/toasts'

/** Puts what was copied into a field. A browser can refuse to give it. */
export async function pasteInto(put: (text: string) => void) {
  const text = await getClipboardText()
  if (text) put(text)
  else errorAlert('There is no text to paste')
}
