import { goBack } from '@/services/navigation/navigate'
import type { PageLayoutButtonProps } from '@/ui/layout/pageLayoutProps'
import { buttonIcon } from '@/ui/primitives/buttonIcon'

/** Closes a sheet that tells what is not open to the customer. */
export const exploreButton: PageLayoutButtonProps = {
  text: 'Explore the app',
  type: 'primary',
  rightIcon: buttonIcon('arrow-right'),
  onPress: goBack,
}
