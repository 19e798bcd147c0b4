import { goBack } from '@/services/navigation/navigate'
import { namedBackButton } from '@/ui/layout/backButton'
import { buttonIcon } from '@/ui/primitives/buttonIcon'
import type { IconName } from '@/ui/primitives/Icon'

const list: { icon: IconName; title: string; desc: string }[] = [
  { icon: 'map-pin', title: 'Find the nearest ATM', desc: 'Any regular ATM works' },
  { icon: 'credit-card', title: 'Insert your card and PIN', desc: 'The PIN that was sent to you via SMS' },
  { icon: 'banknote', title: 'Update your PIN', desc: 'Or perform a cash withdrawal' },
]

/** The customer activates the chip at a cash machine. The app can only explain how. */
export const usePhysicalCardActivationChip = () => ({
  headerTitle: 'In-person payments',
  subtitle: 'Activate at the nearest ATM',
  leftButtonProps: namedBackButton,
  rightButtonProps: { text: 'Confirm', rightIcon: buttonIcon('check'), onPress: goBack },
  list,
})
