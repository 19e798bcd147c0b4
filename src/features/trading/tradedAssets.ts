import { useGetAvailableAssets } from '@/features/buy/assetCatalogue'
import { navigate } from '@/services/navigation/navigate'
import { ROUTES } from '@/services/navigation/routes'
import { useScreenNavigation } from '@/services/navigation/useScreenNavigation'
import { usePollUntilLoaded } from '@/services/query/usePollUntilLoaded'
import type { TradingAsset, TradingAssetList } from './tradingModel'
import { useTradingStore } from './tradingStore'

/** In place of a figure that nobody has told. */
export const UNKNOWN = '–'

/** How much the price has changed in a day: in percent with two decimals, empty where nobody knows. */
export function dayChange({ priceChangePercentage24h: change }: TradingAsset) {
  const percent = Number.parseFloat(String(change))
  return Number.isNaN(percent) ? '' : percent.toFixed(2)
}

/**
 * Everything that is traded. The sign of its prices is kept for the screens that follow. `tellRefusal` is that of the
 * whole page: two of them would tell by turns, and leave the customer no time to press the way back.
 */
export function useTradedAssets(
  tellRefusal: (error: unknown) => unknown,
  props: { refetchInterval?: number | false } = {},
) {
  const { isInFront } = useScreenNavigation()
  const { data, ...query } = useGetAvailableAssets<TradingAssetList | null>({
    refetchInterval: usePollUntilLoaded(),
    ...props,
    assetType: 'ASSET_TYPE_CRYPTO',
    rampDirection: 'MAGIC_TRADE',
    onSuccessHandler: answer =>
      useTradingStore.getState().setTradingState('quoteAssetSign', answer?.quoteAssetSign ?? ''),
    // Under a review its message would take the place of what is told of the trade.
    onErrorHandler: error => isInFront() && tellRefusal(error),
  })
  return { ...query, assets: data?.assets ?? NONE, isLoaded: query.isLoaded }
}

const NONE: TradingAsset[] = []

/** Chooses the asset that the next screens are about, and shows what there is to know of it. */
export function openAsset(asset: TradingAsset) {
  const chosen = { ...asset, priceChangePercentage24h: dayChange(asset) }
  useTradingStore.getState().setTradingState('asset', chosen)
  navigate(ROUTES.MAGIC_WALLET_TRADING_ASSET_DETAILS)
}
