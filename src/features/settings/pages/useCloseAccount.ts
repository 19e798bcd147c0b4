import { supportChat } from '@/platform/supportChat'
import { goBack } from '@/services/navigation/navigate'
import type { PageLayoutButtonProps } from '@/ui/layout/pageLayoutProps'
import { buttonIcon } from '@/ui/primitives/buttonIcon'
import { calcDesignSize, colors } from '@/ui/tokens'

const leftButtonProps: PageLayoutButtonProps = {
  text: 'Go back to the app',
  buttonCustomType: 'secondary',
  buttonCustomStyle: { width: calcDesignSize(212) },
  rightIcon: buttonIcon('undo-2', 'blue-50'),
  onPress: goBack,
}

const rightButtonProps: PageLayoutButtonProps = {
  text: 'Close',
  buttonCustomStyle: { flexGrow: 0, flexBasis: calcDesignSize(136), backgroundColor: colors['red-50'] },
  rightIcon: buttonIcon('x'),
  onPress: () => supportChat.open(),
}

/** "Close" opens the support chat, because only the support team can close an account. */
export const useCloseAccount = () => ({ headerTitle: 'Close account', leftButtonProps, rightButtonProps })
