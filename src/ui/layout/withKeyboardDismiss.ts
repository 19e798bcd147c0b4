import { keyboard } from '@/platform/keyboard'
import type { PageLayoutButtonProps } from './pageLayoutProps'

/** Closes the keyboard before it calls the button's `onPress`. */
export const withKeyboardDismiss = (button?: PageLayoutButtonProps) => () => {
  keyboard.dismiss()
  button?.onPress?.()
}
