import { goBack } from '@/services/navigation/navigate'
import type { PageLayoutButtonProps } from '@/ui/layout/pageLayoutProps'
import { buttonIcon } from '@/ui/primitives/buttonIcon'

/** The button that closes a restriction page. */
export const exploreButton: PageLayoutButtonProps = {
  text: 'Explore the app',
  type: 'primary',
  rightIcon: buttonIcon('arrow-right'),
  onPress: goBack,
}
