import { useGetAvailableAssets } from '@/features/buy/assetCatalogue'
import { showError } from '@/services/messageSheet/showError'
import { usePollUntilLoaded } from '@/services/query/usePollUntilLoaded'

/** The tokens that can be converted on their way into the wallet, and those that they can be converted to. */
export function useBridgeCatalogues({ enabled }: { enabled?: boolean } = {}) {
  const shared = {
    assetType: 'ASSET_TYPE_CRYPTO',
    enabled,
    refetchInterval: usePollUntilLoaded(),
    onErrorHandler: showError,
  } as const
  const { data: bridgeIn } = useGetAvailableAssets({ ...shared, rampDirection: 'BRIDGE_IN' })
  const { data: bridgeOut } = useGetAvailableAssets({ ...shared, rampDirection: 'BRIDGE_OUT' })
  return { bridgeIn, bridgeOut }
}
