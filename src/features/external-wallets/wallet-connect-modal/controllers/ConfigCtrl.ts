import type { WalletListing } from '@/features/customer/linked-wallets/externalWalletModel'
import type { IProviderMetadata, SessionParams } from '@/platform/walletConnect/contract'
import { createController } from './createController'
import { StorageUtil } from './StorageUtil'

/** What a screen says about itself when it shows the modal. */
export interface ModalConfig {
  /** Empty when the build has none: nothing is paired then. */
  projectId: string
  providerMetadata?: IProviderMetadata
  sessionParams?: SessionParams
  relayUrl?: string
  /** Ids of listings that come first, or "NONE". */
  explorerRecommendedWalletIds?: string[] | 'NONE'
  /** Ids of listings to leave out, or "ALL" but the recommended ones. */
  explorerExcludedWalletIds?: string[] | 'ALL'
}

const record = createController<ModalConfig & { recentWallet?: WalletListing }>({ projectId: '' })

export const ConfigCtrl = Object.assign(record, {
  setConfig(config: ModalConfig) {
    const { projectId, providerMetadata, sessionParams, relayUrl } = { ...record.state, ...given(config) }
    const { explorerRecommendedWalletIds, explorerExcludedWalletIds } = config
    record.set({
      projectId,
      providerMetadata,
      sessionParams,
      relayUrl,
      explorerRecommendedWalletIds,
      explorerExcludedWalletIds,
    })
  },

  loadRecentWallet: async () => record.set({ recentWallet: await StorageUtil.getRecentWallet() }),
  setRecentWallet: (recentWallet: WalletListing) => record.set({ recentWallet }),
  getRecentWallet: () => record.state.recentWallet,

  getMetadata(): IProviderMetadata {
    const { providerMetadata } = record.state
    if (!providerMetadata) throw new Error('Metadata not set')
    return providerMetadata
  },
})

/** Only what has a value: the rest stays as the last screen set it. */
const given = (config: ModalConfig): Partial<ModalConfig> =>
  Object.fromEntries(Object.entries(config).filter(([, value]) => value))

/** Whether these options leave no wallet to list. */
export function isExplorerOff(): boolean {
  const { explorerRecommendedWalletIds: recommended, explorerExcludedWalletIds: excluded } = record.state
  return recommended === 'NONE' || (excluded === 'ALL' && !recommended?.length)
}
