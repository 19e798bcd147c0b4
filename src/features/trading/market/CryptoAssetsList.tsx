import { FlashList } from '@shopify/flash-list'
import { memo, type ReactElement } from 'react'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { roundPriceForTradingListView } from '@/ui/format/numbers'
import { getTradingAssetSymbol } from '@/ui/inputs/quoteAssets'
import { TrendIndicator } from '@/ui/labels/TrendIndicator'
import { CardRow, cellInRow } from '@/ui/lists/CardRow'
import { CellItem } from '@/ui/rows/CellItem'
import { calcDesignSize } from '@/ui/tokens'
import { dayChange, UNKNOWN } from '../tradedAssets'
import type { TradingAsset } from '../tradingModel'
import { useTradingStore } from '../tradingStore'
import type { MarketPrices } from './useMagicWalletTrading'

interface CryptoAssetsListProps {
  list: TradingAsset[]
  tradingLatestMarketPrices: MarketPrices
  onAssetPress: (asset: TradingAsset) => void
  /** Scrolls with the rows. */
  header: ReactElement
}

/** The market's list of assets. A row renders again only when its own asset or price has changed. */
export function CryptoAssetsList({
  list,
  tradingLatestMarketPrices,
  onAssetPress,
  header,
}: CryptoAssetsListProps) {
  const sign = useTradingStore(state => state.tradingState.quoteAssetSign) ?? ''
  const insets = useSafeAreaInsets()
  return (
    <FlashList
      data={list}
      renderItem={({ item, index }) => (
        <MarketRow
          asset={item}
          price={tradingLatestMarketPrices[item.id]?.price}
          sign={sign}
          isLast={index === list.length - 1}
          onPress={onAssetPress}
        />
      )}
      keyExtractor={({ id }) => id}
      ListHeaderComponent={header}
      maintainVisibleContentPosition={{ disabled: true }}
      showsVerticalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={{ paddingBottom: insets.bottom + calcDesignSize(44) }}
      testID="market-list"
    />
  )
}

interface MarketRowProps {
  asset: TradingAsset
  price?: string | number
  sign: string
  isLast: boolean
  onPress: (asset: TradingAsset) => void
}

const MarketRow = memo(function MarketRow({ asset, price, sign, isLast, onPress }: MarketRowProps) {
  const symbol = getTradingAssetSymbol(asset)
  return (
    <CardRow isFirst={false} isLast={isLast}>
      <CellItem
        index={0}
        length={1}
        customStyle={cellInRow}
        imageUrl={asset.logoUrl}
        title={symbol}
        topValue={price === undefined ? UNKNOWN : `${sign}${roundPriceForTradingListView(price)}`}
        customBottomValueChild={!asset.isStablecoin && <TrendIndicator value={dayChange(asset)} />}
        hideArrow
        onItemPress={() => onPress({ ...asset, lastPrice: price })}
        testID={`${symbol}-cell-item`}
      />
    </CardRow>
  )
})
