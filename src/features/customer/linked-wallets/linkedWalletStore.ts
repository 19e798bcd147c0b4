import { createPersistedStore } from '@/services/store/createPersistedStore'
import type { AvailableAsset, TokenBalance } from '../wallet/walletModel'
import { isSameAddress, type ExternalCryptoWallet } from './externalWalletModel'

/** A row of the wallet's balances, or the row of all of them, whose name is "All". */
export interface LinkedAccount extends Partial<TokenBalance> {
  name: string
  /** The currency of the values. */
  quote_asset_symbol?: string
  /** Of the whole wallet. */
  value_in_quote_asset?: string
}

interface WalletState {
  /** As last fetched; null before that. */
  userWallets: ExternalCryptoWallet[] | null
  selectedWallet: ExternalCryptoWallet | null
  selectedAccount: LinkedAccount
  walletEuroQuoteAsset: AvailableAsset | null
  /** The wallet that the user picked may have been unlinked elsewhere, and linked again under another id. */
  setUserWallets: (userWallets: ExternalCryptoWallet[]) => void
  setSelectedWallet: (selectedWallet: ExternalCryptoWallet | null) => void
  setSelectedAccount: (selectedAccount: LinkedAccount) => void
  setWalletEuroQuoteAsset: (walletEuroQuoteAsset: AvailableAsset) => void
  /** The one that the user picked, else the first. */
  getSelectedWallet: () => ExternalCryptoWallet | undefined
  getPrimaryWallet: () => ExternalCryptoWallet | null
  clearWallets: () => void
}

/** The linked wallets of other apps. */
export const useWalletStore = createPersistedStore<WalletState>()('userWallets-storage', (set, get) => ({
  userWallets: null,
  selectedWallet: null,
  selectedAccount: { name: 'All' },
  walletEuroQuoteAsset: null,
  setUserWallets: userWallets =>
    set(({ selectedWallet: picked }) => ({
      userWallets,
      selectedWallet: userWallets.find(({ address }) => isSameAddress(address, picked?.address)) ?? null,
    })),
  setSelectedWallet: selectedWallet => set({ selectedWallet }),
  setSelectedAccount: selectedAccount => set({ selectedAccount }),
  setWalletEuroQuoteAsset: walletEuroQuoteAsset => set({ walletEuroQuoteAsset }),
  getSelectedWallet: () => get().selectedWallet ?? get().userWallets?.[0],
  getPrimaryWallet: () =>
    get().userWallets?.find(({ isPrimary }) => isPrimary) ?? get().userWallets?.[0] ?? null,
  clearWallets: () => set({ userWallets: null }),
}))
