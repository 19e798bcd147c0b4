import type {
  ExternalCryptoWallet,
  WalletListing,
} from '@/features/customer/linked-wallets/externalWalletModel'
import { removeAndTrimSubstring } from '../walletImages'
import { isPhantomReachable } from '@/platform/phantom'

/** How a linked wallet is asked to pay: by hand, by Phantom's links, or by the wallet app that is listed. */
export type ExternalWalletKind = 'Manual' | 'Phantom' | WalletListing

const NAMELESS = ['UNKNOWN', 'Crypto Wallet']

/** A wallet that the app cannot ask is paid from by hand; so is every one while the listings are not loaded. */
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
