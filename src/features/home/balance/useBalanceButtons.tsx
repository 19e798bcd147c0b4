import { useHomeStore } from '@/features/customer/home/homeStore'
import { useWalletStore } from '@/features/customer/linked-wallets/linkedWalletStore'
import {
  useFlagsLoadState,
  useLinkedWalletsLoadState,
  type LoadState,
} from '@/features/customer/waiting/loadStates'
import { useKycGuard } from '@/features/kyc/useKycGuard'
import { WalletType } from '@/features/top-up/walletTypes'
import { useFeatureFlags } from '@/services/flags/featureFlags'
import { FEATURE_FLAGS } from '@/services/flags/flagNames'
import { navigate } from '@/services/navigation/navigate'
import { ROUTES } from '@/services/navigation/routes'
import { showComingSoon } from '@/ui/labels/ComingSoon'
import { buttonIcon } from '@/ui/primitives/buttonIcon'
import type { IconButtonProps } from '@/ui/primitives/IconButton'

export interface AutoBuyProps {
  onPress: () => unknown
  isLoading: boolean
}

export interface BalanceAction extends IconButtonProps {
  /** The data that decides where a press leads. The press waits until it is loaded. */
  requires?: LoadState
}

const icon = (name: Parameters<typeof buttonIcon>[0]) => buttonIcon(name, 'blue-50')

/** The buttons below the balance of the current home. */
export function useBalanceButtons(autoBuy: AutoBuyProps): BalanceAction[] {
  const isWalletMode = useHomeStore.use.zorviWalletModeOn()
  const hasLinkedWallet = Boolean(useWalletStore.use.userWallets()?.length)
  const { isEnabled } = useFeatureFlags()
  const { isFeatureAllowed } = useKycGuard()
  const [flags, wallets] = [useFlagsLoadState(), useLinkedWalletsLoadState()]

  if (!isWalletMode) {
    return [
      {
        title: 'Recurring',
        icon: icon('repeat'),
        isLoading: autoBuy.isLoading,
        requires: flags,
        onPress: () =>
          isFeatureAllowed({ flagName: FEATURE_FLAGS.app_enable_auto_buy, callback: autoBuy.onPress }),
      },
      {
        title: 'Details',
        icon: icon('info'),
        requires: wallets,
        onPress: () =>
          hasLinkedWallet
            ? navigate(ROUTES.WALLET_DETAILS, { walletType: WalletType.EXTERNAL_USER_CRYPTO_WALLET })
            : navigate(ROUTES.MAGIC_WALLET_INTRO, { connectExternalWalletEnabled: true }),
      },
    ]
  }

  const isExchangeOff = flags.isLoaded && !isEnabled(FEATURE_FLAGS.app_enable_exchange)
  const toExchange = () =>
    isFeatureAllowed({
      flagName: FEATURE_FLAGS.app_enable_buy_flow,
      callback: () => navigate(ROUTES.MAGIC_WALLET_EXCHANGE),
    })
  return [
    {
      title: 'Add money',
      icon: icon('plus'),
      requires: flags,
      onPress: () =>
        isEnabled(FEATURE_FLAGS.app_enable_magic_wallet_topup)
          ? navigate(ROUTES.MAGIC_WALLET_TOPUP)
          : showComingSoon(),
    },
    {
      title: 'Exchange',
      icon: icon('arrow-left-right'),
      requires: isExchangeOff ? undefined : flags,
      onPress: () => (isEnabled(FEATURE_FLAGS.app_enable_exchange) ? toExchange() : showComingSoon()),
    },
    {
      title: 'Details',
      icon: icon('info'),
      onPress: () => navigate(ROUTES.WALLET_DETAILS, { walletType: WalletType.MAGIC_WALLET }),
    },
  ]
}
