import { createPersistedStore } from '@/services/store/createPersistedStore'
import type { AvailableAsset } from '../wallet/walletModel'

interface AssetsState {
  /** What can be bought and paid with, as the home of the linked wallets has loaded it; null before its first time. */
  fiatAssets: AvailableAsset[] | null
  cryptoAssets: AvailableAsset[] | null
  setFiatAssets: (fiatAssets: AvailableAsset[]) => void
  setCryptoAssets: (cryptoAssets: AvailableAsset[]) => void
}

export const useAssetsStore = createPersistedStore<AssetsState>()('assets-storage', set => ({
  fiatAssets: null,
  cryptoAssets: null,
  setFiatAssets: fiatAssets => set({ fiatAssets }),
  setCryptoAssets: cryptoAssets => set({ cryptoAssets }),
}))
