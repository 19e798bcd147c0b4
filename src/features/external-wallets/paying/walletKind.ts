import type {
  ExternalCryptoWallet,
  WalletListing,
} from '@/features/customer/linked-wallets/externalWalletModel'
import { removeAndTrimSubstring } from '../walletImages'
import { isPhantomReachable } from '@/platform/phantom'

/** How a linked wallet pays: by hand, by Phantom's links, or by the listed wallet app. */
export type ExternalWalletKind = 'Manual' | 'Phantom' | WalletListing

const NAMELESS = ['UNKNOWN', 'Crypto Wallet']

/** "Manual" if the app can't send requests to the wallet. Until the listings load, that is every wallet but Phantom. */
export function kindOfWallet(
  wallet: Pick<ExternalCryptoWallet, 'walletName'> | undefined,
  listings: Record<string, WalletListing> | undefined,
): ExternalWalletKind {
  const walletName = wallet?.walletName
  if (walletName === 'Phantom Wallet') return isPhantomReachable ? 'Phantom' : 'Manual'
  if (!walletName || NAMELESS.includes(walletName)) return 'Manual'
  const name = removeAndTrimSubstring(walletName)
  return (
    Object.values(listings ?? {}).find(listing => removeAndTrimSubstring(listing.name) === name) ?? 'Manual'
  )
}
