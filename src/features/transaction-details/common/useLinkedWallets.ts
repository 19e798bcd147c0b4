import type { ExternalCryptoWallet } from '@/features/external-wallets/externalWalletModel'
import { useGetUserExternalCryptoWalletsApi } from '@/features/external-wallets/linkedWalletUnits'
import { getWalletImageUrl, useWalletInfoAndImages } from '@/features/external-wallets/walletImages'
import { showQuietError } from './useShownGroup'

/** The customer's linked wallets, and the picture of each. */
export function useLinkedWallets() {
  const { data: wallets } = useGetUserExternalCryptoWalletsApi({ onErrorHandler: showQuietError })
  const { data: listings } = useWalletInfoAndImages({ onErrorHandler: showQuietError })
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
