import type { ButtonProps, ButtonType } from '../primitives/Button'
import { buttonLooks } from '../primitives/Button.styles'
import type { PageLayoutButtonProps } from './pageLayoutProps'
import { withKeyboardDismiss } from './withKeyboardDismiss'

/** The properties that all buttons of a page have in common. */
export const pageButton = (button: PageLayoutButtonProps, type: ButtonType) =>
  ({
    type,
    buttonText: button.text,
    buttonTextSize: 17,
    // By default, a disabled button has white text, which is unreadable on a light background.
    buttonTextColor: buttonLooks[type].content,
    rightIcon: button.rightIcon,
    loading: button.isLoading,
    disabled: button.disabled,
    isOnHold: button.isOnHold,
    onPress: withKeyboardDismiss(button),
  }) satisfies ButtonProps
