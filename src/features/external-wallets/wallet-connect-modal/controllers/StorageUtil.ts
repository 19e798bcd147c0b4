import type { WalletListing } from '@/features/customer/linked-wallets/externalWalletModel'
import { plainStore } from '@/platform/keyValueStore'

/** The WalletConnect library reads this key. For every request to the wallet, it opens the app that is stored here. */
const WALLETCONNECT_DEEPLINK_CHOICE = 'WALLETCONNECT_DEEPLINK_CHOICE'
const W3M_RECENT_WALLET_INFO = 'W3M_RECENT_WALLET_INFO'

/** What the modal stores on the device. */
export const StorageUtil = {
  WALLETCONNECT_DEEPLINK_CHOICE,
  W3M_RECENT_WALLET_INFO,

  setDeepLinkWallet: async (href: string) =>
    plainStore.set(WALLETCONNECT_DEEPLINK_CHOICE, JSON.stringify({ href })),
  removeDeepLinkWallet: async () => plainStore.remove(WALLETCONNECT_DEEPLINK_CHOICE),

  setRecentWallet: (wallet: WalletListing) => plainStore.set(W3M_RECENT_WALLET_INFO, JSON.stringify(wallet)),
  async getRecentWallet(): Promise<WalletListing | undefined> {
    try {
      return JSON.parse(plainStore.get(W3M_RECENT_WALLET_INFO) ?? '')
    } catch {
      return undefined
    }
  },
}
