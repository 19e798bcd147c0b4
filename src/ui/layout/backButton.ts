import { goBack } from '@/services/navigation/navigate'
import { buttonIcon } from '../primitives/buttonIcon'
import type { PageLayoutButtonProps } from './pageLayoutProps'

/** A back button with only an arrow. */
export const backButton: PageLayoutButtonProps = {
  icon: buttonIcon('chevron-left', 'primary-black'),
  onPress: goBack,
}

/** A back button with an arrow and a text. */
export const namedBackButton: PageLayoutButtonProps = {
  text: 'Back',
  leftIcon: buttonIcon('chevron-left', 'primary-black'),
  onPress: goBack,
}
