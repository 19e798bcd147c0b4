import { useGetUserExternalCryptoWalletsApi } from '@/features/external-wallets/linkedWalletUnits'
import { getWalletImageUrl, useWalletInfoAndImages } from '@/features/external-wallets/walletImages'
import { showQuietError } from './useShownGroup'

/** The picture of the linked wallet with an address, if there is one. */
export function useLinkedWalletImage(address?: string) {
  const { data: wallets } = useGetUserExternalCryptoWalletsApi({ onErrorHandler: showQuietError })
  const { data: listings } = useWalletInfoAndImages({ onErrorHandler: showQuietError })
  const wallet = address ? wallets?.find(linked => linked.address === address) : undefined
  return wallet && getWalletImageUrl(wallet, listings)
}
