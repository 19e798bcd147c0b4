import { goBack } from '@/services/navigation/navigate'
import { buttonIcon } from '../primitives/buttonIcon'
import type { PageLayoutButtonProps } from './pageLayoutProps'

/** The way back as an arrow alone. */
export const backButton: PageLayoutButtonProps = {
  icon: buttonIcon('chevron-left', 'primary-black'),
  onPress: goBack,
}

/** The same with its name. */
export const namedBackButton: PageLayoutButtonProps = {
  text: 'Back',
  leftIcon: buttonIcon('chevron-left', 'primary-black'),
  onPress: goBack,
}
