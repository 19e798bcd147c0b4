import { useGetAvailableAssets } from '@/features/buy/assetCatalogue'
import { useUntilTold } from '@/services/query/useUntilTold'
import { useRepeatedError } from '@/ui/messageSheet/useRepeatedError'

/** What can be converted on its way into the wallet, and what it can become there. */
export function useBridgeCatalogues({ enabled }: { enabled?: boolean } = {}) {
  const shared = {
    assetType: 'ASSET_TYPE_CRYPTO',
    enabled,
    refetchInterval: useUntilTold(),
    onErrorHandler: useRepeatedError(),
  } as const
  const { data: bridgeIn } = useGetAvailableAssets({ ...shared, rampDirection: 'BRIDGE_IN' })
  const { data: bridgeOut } = useGetAvailableAssets({ ...shared, rampDirection: 'BRIDGE_OUT' })
  return { bridgeIn, bridgeOut }
}
