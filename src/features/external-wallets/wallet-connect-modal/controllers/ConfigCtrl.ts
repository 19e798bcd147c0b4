import type { WalletListing } from '@/features/customer/linked-wallets/externalWalletModel'
import type { IProviderMetadata, SessionParams } from '@/platform/walletConnect/contract'
import { createController } from './createController'
import { StorageUtil } from './StorageUtil'

/** How a screen configures the modal. */
export interface ModalConfig {
  /** If the build has no project id, this is empty and nothing is paired. */
  projectId: string
  providerMetadata?: IProviderMetadata
  sessionParams?: SessionParams
  relayUrl?: string
  /** Ids of the wallet apps to list first. With "NONE" no wallets are listed. */
  explorerRecommendedWalletIds?: string[] | 'NONE'
  /** Ids of the wallet apps to leave out. "ALL" leaves out all but the recommended ones. */
  explorerExcludedWalletIds?: string[] | 'ALL'
}

const controller = createController<ModalConfig & { recentWallet?: WalletListing }>({ projectId: '' })

export const ConfigCtrl = Object.assign(controller, {
  setConfig(config: ModalConfig) {
    const { projectId, providerMetadata, sessionParams, relayUrl } = { ...controller.state, ...given(config) }
    const { explorerRecommendedWalletIds, explorerExcludedWalletIds } = config
    controller.set({
      projectId,
      providerMetadata,
      sessionParams,
      relayUrl,
      explorerRecommendedWalletIds,
      explorerExcludedWalletIds,
    })
  },

  loadRecentWallet: async () => controller.set({ recentWallet: await StorageUtil.getRecentWallet() }),
  setRecentWallet: (recentWallet: WalletListing) => controller.set({ recentWallet }),
  getRecentWallet: () => controller.state.recentWallet,

  getMetadata(): IProviderMetadata {
    const { providerMetadata } = controller.state
    if (!providerMetadata) throw new Error('Metadata not set')
    return providerMetadata
  },
})

/** Leaves out the options without a value, so that they don't replace what the last screen has set. */
const given = (config: ModalConfig): Partial<ModalConfig> =>
  Object.fromEntries(Object.entries(config).filter(([, value]) => value))

/** Whether these options leave no wallet to list. */
export function isExplorerOff(): boolean {
  const { explorerRecommendedWalletIds: recommended, explorerExcludedWalletIds: excluded } = controller.state
  return recommended === 'NONE' || (excluded === 'ALL' && !recommended?.length)
}
