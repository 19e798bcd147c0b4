import { useWalletStore } from '@/features/customer/linked-wallets/linkedWalletStore'
import { useMagicWalletStore } from '@/features/customer/wallet/walletStore'
import { navigate } from '@/services/navigation/navigate'
import { ROUTES } from '@/services/navigation/routes'
import { useGetAvailableChains } from '@/services/user/chainApi'
import type { WalletType } from '../walletTypes'

/** Where to send crypto, and which assets the app's own wallet accepts. */
export function useWalletCryptoDetails({ walletType }: { walletType?: keyof typeof WalletType }) {
  const isLinkedWallet = walletType === 'EXTERNAL_USER_CRYPTO_WALLET'
  const linkedWallet = useWalletStore(state => state.getSelectedWallet())
  const ownWallet = useMagicWalletStore.use.userMagicWallet()
  const magicWalletSupportedAssets = useMagicWalletStore.use.magicWalletSupportedAssets()
  const { data: chains } = useGetAvailableChains()
  return {
    isLinkedWallet,
    selectedWallet: isLinkedWallet ? linkedWallet : ownWallet,
    walletChainInfo: chains.find(({ id }) => id === ownWallet?.chainId),
    magicWalletSupportedAssets,
    supportedAssetsText: magicWalletSupportedAssets.map(({ symbol }) => symbol).join(', '),
    onAddMoneyFromOtherNetworksPressHandler: () => navigate(ROUTES.MAGIC_WALLET_TOPUP),
  }
}
