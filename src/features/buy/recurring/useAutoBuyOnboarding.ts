import { goBackThen } from '@/services/navigation/goBackThen'
import { navigate } from '@/services/navigation/navigate'
import { ROUTES } from '@/services/navigation/routes'
import type { PageLayoutFooterProps } from '@/ui/layout/pageLayoutProps'
import { buttonIcon } from '@/ui/primitives/buttonIcon'
import type { IconName } from '@/ui/primitives/Icon'

const steps: { icon: IconName; title: string; desc: string }[] = [
  {
    icon: 'wallet',
    title: 'Choose a wallet',
    desc: 'Select from your connected wallets, this will be the destination for your tokens',
  },
  {
    icon: 'coins',
    title: 'Pick a token on compatible chains',
    desc: 'Any of our available tokens can be selected, as long as they’re compatible with your wallet',
  },
  {
    icon: 'landmark',
    title: 'Set up your bank transfer',
    desc: 'In your bank app, configure a recurring bank transfer to Zorvi with your dedicated reference',
  },
]

export function useAutoBuyOnboarding() {
  const mainButtonProps: PageLayoutFooterProps['mainButtonProps'] = {
    text: 'Set up recurring buy',
    type: 'primary',
    rightIcon: buttonIcon('arrow-right'),
    onPress: () => goBackThen(() => navigate(ROUTES.AutoBuySelectWallet)),
  }
  return { headerTitle: 'How to set-up recurring buys', mainButtonProps, steps }
}
