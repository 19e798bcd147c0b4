import { formatCryptoFraction, formatFractionBasedOnDecimals } from '@/ui/format/numbers'
import { getTradingAssetSymbol } from '@/ui/inputs/quoteAssets'
import { CellItem } from '@/ui/rows/CellItem'
import type { TradingAsset } from '../../tradingModel'
import type { TradingPositions } from '../../tradingStore'

interface TradingAssetRowProps {
  asset: TradingAsset
  isSelected: boolean
  needsBalance: boolean
  positions: TradingPositions | null
  onPress: (asset: TradingAsset) => void
}

/** An asset of the market, with the customer's balance. */
export function TradingAssetRow({
  asset,
  isSelected,
  needsBalance,
  positions,
  onPress,
}: TradingAssetRowProps) {
  const position = asset.hasBalance ? positions?.positions?.[asset.id] : undefined
  const symbol = getTradingAssetSymbol(asset)
  return (
    <CellItem
      imageUrl={asset.logoUrl}
      title={symbol}
      topValue={
        position &&
        `${positions?.quoteAssetSign ?? ''}${formatFractionBasedOnDecimals(position.balanceValue)}`
      }
      bottomValue={
        position ? formatCryptoFraction(position.balance) : needsBalance ? 'No balance' : undefined
      }
      isSelected={isSelected}
      hideArrow={needsBalance && !asset.hasBalance}
      onItemPress={() => onPress(asset)}
      testID={`asset-${symbol}`}
    />
  )
}
