import type { ExternalCryptoWallet } from '@/features/customer/linked-wallets/externalWalletModel'
import { useWalletStore } from '@/features/customer/linked-wallets/linkedWalletStore'
import type { AvailableAsset } from '@/features/customer/wallet/walletModel'
import { useMagicWalletStore, type TokenOnChain } from '@/features/customer/wallet/walletStore'
import { kindOfWallet } from '@/features/external-wallets/paying/walletKind'
import { useWalletInfoAndImages } from '@/features/external-wallets/walletImages'
import { navigate } from '@/services/navigation/navigate'
import { ROUTES } from '@/services/navigation/routes'
import { useGetAvailableChains } from '@/services/user/chainApi'
import { chooseSourceToken } from '../sourceToken'

const flow = 'CRYPTO_TRANSFER'

/** Continues the top-up with the picked token. A token from an exchange is not in a linked wallet. */
export function useTokenPick(deliverable: readonly AvailableAsset[] = []) {
  const { data: chains } = useGetAvailableChains()
  const { data: listings } = useWalletInfoAndImages()

  return (token: TokenOnChain, walletAccount?: ExternalCryptoWallet) => {
    if (walletAccount) useWalletStore.getState().setSelectedWallet(walletAccount)
    const isBridge = chooseSourceToken(token, deliverable, chains)
    if (walletAccount && (isBridge || kindOfWallet(walletAccount, listings) !== 'Manual')) {
      return navigate(ROUTES.MAGIC_WALLET_TOPUP_AMOUNT, isBridge ? { flow, isBridge } : { flow })
    }
    // The customer can send any amount by hand. The amount of an earlier top-up would look as if it had to be exactly
    // that.
    useMagicWalletStore.getState().setTopUpState('amount', '')
    navigate(ROUTES.MAGIC_WALLET_TOPUP_MANUAL_TRANSFER, { isBridge: false })
  }
}
