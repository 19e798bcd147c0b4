import { createPersistedStore } from '@/services/store/createPersistedStore'
import type { AvailableAsset } from '../wallet/walletModel'

interface AssetsState {
  /** The currencies to pay with and the tokens to buy. The home of the linked wallets loads them; null until then. */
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
