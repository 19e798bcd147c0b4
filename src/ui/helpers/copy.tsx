import { setClipboardText } from '@/platform/clipboard'
import { Icon } from '../primitives/Icon'
import { errorAlert } from '../toasts/toasts'
import { calcDesignSize, colors } from '../tokens'

/** Copies a value to the clipboard, and shows a message with its label. */
export async function handleCopy(label: string, value: string) {
  if (await setClipboardText(value)) {
    errorAlert(
      `${label} copied`,
      <Icon name="copy" size={calcDesignSize(24)} color={colors['primary-white']} />,
    )
  } else {
    errorAlert('Something went wrong')
  }
}
