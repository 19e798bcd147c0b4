import { useGetAvailableAssets } from '@/features/buy/assetCatalogue'
import { usePollUntilLoaded } from '@/services/query/usePollUntilLoaded'
import { useThrottledError } from '@/ui/messageSheet/useThrottledError'

/** What can be converted on its way into the wallet, and what it can become there. */
export function useBridgeCatalogues({ enabled }: { enabled?: boolean } = {}) {
  const shared = {
    assetType: 'ASSET_TYPE_CRYPTO',
    enabled,
    refetchInterval: usePollUntilLoaded(),
    onErrorHandler: useThrottledError(),
  } as const
  const { data: bridgeIn } = useGetAvailableAssets({ ...shared, rampDirection: 'BRIDGE_IN' })
  const { data: bridgeOut } = useGetAvailableAssets({ ...shared, rampDirection: 'BRIDGE_OUT' })
  return { bridgeIn, bridgeOut }
}
