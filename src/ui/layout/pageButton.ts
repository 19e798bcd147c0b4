import type { ButtonProps, ButtonType } from '../primitives/Button'
import { buttonLooks } from '../primitives/Button.styles'
import type { PageLayoutButtonProps } from './pageLayoutProps'
import { withKeyboardDismiss } from './withKeyboardDismiss'

/** What every button of a page takes from its description. */
export const pageButton = (button: PageLayoutButtonProps, type: ButtonType) =>
  ({
    type,
    buttonText: button.text,
    buttonTextSize: 17,
    // Left to itself a disabled button writes white, which nobody can read on a light ground.
    buttonTextColor: buttonLooks[type].content,
    rightIcon: button.rightIcon,
    loading: button.isLoading,
    disabled: button.disabled,
    isOnHold: button.isOnHold,
    onPress: withKeyboardDismiss(button),
  }) satisfies ButtonProps
