import { normalizeAmount } from '@/features/customer/decimalStrings'
import { formatFractionBasedOnDecimals } from '@/ui/format/numbers'
import { getTradingAssetSymbol } from '@/ui/inputs/quoteAssets'
import { TrendIndicator } from '@/ui/labels/TrendIndicator'
import { CellItem, type CellItemProps } from '@/ui/rows/CellItem'
import { openAsset } from '../tradedAssets'
import type { TradingAsset } from '../tradingModel'
import { useTradingStore } from '../tradingStore'

interface PositionCellProps extends Pick<
  CellItemProps,
  'index' | 'length' | 'handleBorderAndSpacing' | 'customStyle'
> {
  asset: TradingAsset
}

/** An asset that the customer holds: its balance, its value, and the profit or loss. A press opens the asset. */
export function PositionCell({ asset, ...place }: PositionCellProps) {
  const positions = useTradingStore(state => state.tradingState.tradingPositions)
  const position = positions?.positions?.[asset.id]
  const symbol = getTradingAssetSymbol(asset)
  return (
    <CellItem
      {...place}
      imageUrl={asset.logoUrl}
      title={symbol}
      subtitle={formatFractionBasedOnDecimals(position?.balance)}
      topValue={`${positions?.quoteAssetSign ?? ''}${normalizeAmount(position?.balanceValue) ?? 0}`}
      customBottomValueChild={<TrendIndicator value={position?.pnlRate} />}
      hideArrow
      onItemPress={() => openAsset(asset)}
      testID={`${symbol}-position`}
    />
  )
}
