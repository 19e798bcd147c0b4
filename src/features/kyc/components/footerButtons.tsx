import { goBack, reset } from '@/services/navigation/navigate'
import { ROUTES } from '@/services/navigation/routes'
import type { PageLayoutButtonProps } from '@/ui/layout/pageLayoutProps'
import { Icon, type IconName } from '@/ui/primitives/Icon'
import { calcDesignSize, colors } from '@/ui/tokens'

/** The drawing after the text of a footer button. */
export const buttonIcon = (name: IconName, color: keyof typeof colors = 'primary-white') => (
  <Icon name={name} size={calcDesignSize(20)} color={colors[color]} />
)

export const backButton: PageLayoutButtonProps = {
  icon: buttonIcon('chevron-left', 'primary-black'),
  onPress: goBack,
}

/** Closes a sheet that tells what is not open to the customer. */
export const exploreButton: PageLayoutButtonProps = {
  text: 'Explore the app',
  type: 'primary',
  rightIcon: buttonIcon('arrow-right'),
  onPress: goBack,
}

export const goHome = () => reset({ name: ROUTES.Main })
