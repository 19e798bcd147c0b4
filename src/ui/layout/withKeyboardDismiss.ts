import { keyboard } from '@/platform/keyboard'
import type { PageLayoutButtonProps } from './pageLayoutProps'

/** Every button of a page closes the keyboard first. */
export const withKeyboardDismiss = (button?: PageLayoutButtonProps) => () => {
  keyboard.dismiss()
  button?.onPress?.()
}
