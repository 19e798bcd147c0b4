import { goBack } from '@/services/navigation/navigate'
import { buttonIcon } from '../components/footerButtons'

export const useEeaRestrictionModal = () => ({
  headerTitle: 'Some features are not yet\nfully launched',
  mainButtonProps: {
    text: 'Explore the app',
    type: 'primary',
    rightIcon: buttonIcon('arrow-right'),
    onPress: goBack,
  } as const,
})
