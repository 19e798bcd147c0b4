import { useAreBalancesLoaded, useMagicWalletStore } from '@/features/customer/wallet/walletStore'
import { useGetUserExternalCryptoWalletsApi } from '@/features/external-wallets/linkedWalletUnits'
import { showError } from '@/services/messageSheet/showError'
import { navigate } from '@/services/navigation/navigate'
import { ROUTES } from '@/services/navigation/routes'
import { trimWalletAddress } from '@/ui/format/numbers'
import { namedBackButton } from '@/ui/layout/backButton'
import type { PageLayoutButtonProps } from '@/ui/layout/pageLayoutProps'
import { buttonIcon } from '@/ui/primitives/buttonIcon'
import { useIsOwnWallet } from './autoBuy'
import { useWalletChoice } from './useWalletChoice'

/** The app's own wallet as one of the choices. */
function useOwnWallet() {
  const wallet = useMagicWalletStore.use.userMagicWallet()
  const euro = useMagicWalletStore(state => state.getEuroQuoteAsset())
  const balances = useMagicWalletStore.use.magicWalletbalances()
  const areBalancesLoaded = useAreBalancesLoaded()
  if (!wallet?.address) return []
  const { walletId: id, address, chainId } = wallet
  const walletBalance = areBalancesLoaded ? balances.totalBalances?.[euro?.id ?? ''] : undefined
  return [{ id, address, chainId, walletName: 'Zorvi Wallet', walletBalance }]
}

export function useAutoBuySelectWallet() {
  const { chosen, tap } = useWalletChoice()
  const isOwn = useIsOwnWallet()
  const ownWallet = useOwnWallet()
  const { data: linkedWallets } = useGetUserExternalCryptoWalletsApi({ onErrorHandler: showError })

  const rightButtonProps: PageLayoutButtonProps = {
    text: isOwn(chosen) ? (chosen?.walletName ?? '') : trimWalletAddress(chosen?.address),
    rightIcon: buttonIcon('arrow-right'),
    onPress: () => navigate(ROUTES.AutoBuySelectAsset),
  }
  return {
    headerTitle: 'Choose your wallet',
    leftButtonProps: namedBackButton,
    rightButtonProps,
    wallets: [...ownWallet, ...(linkedWallets ?? [])],
    chosen,
    tap,
    isOwn,
  }
}
