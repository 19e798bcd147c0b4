import type { ExternalCryptoWallet } from '@/features/customer/linked-wallets/externalWalletModel'
import { useGetUserExternalCryptoWalletsApi } from '@/features/external-wallets/linkedWalletUnits'
import { getWalletImageUrl, useWalletInfoAndImages } from '@/features/external-wallets/walletImages'
import { useThrottledError } from '@/ui/messageSheet/useThrottledError'

/** The customer's linked wallets, and the picture of each. */
export function useLinkedWallets() {
  const showFailure = useThrottledError()
  const { data: wallets } = useGetUserExternalCryptoWalletsApi({ onErrorHandler: showFailure })
  const { data: listings } = useWalletInfoAndImages({ onErrorHandler: showFailure })
  return {
    find: (id?: string) => (id ? wallets?.find(wallet => wallet.id === id) : undefined),
    imageOf: (wallet?: Partial<ExternalCryptoWallet>) =>
      getWalletImageUrl(wallet as ExternalCryptoWallet | undefined, listings),
    /** Of the linked wallet with this address, or the one that the transaction names itself. */
    imageAt: (outside?: Partial<ExternalCryptoWallet>) => {
      const linked = outside?.address && wallets?.find(({ address }) => address === outside.address)
      return (linked && getWalletImageUrl(linked, listings)) || outside?.walletTypeLogoUrl
    },
  }
}
