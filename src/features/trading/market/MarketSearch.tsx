import { StyleSheet, View } from 'react-native'
import { Search } from '@/ui/inputs/SearchField'
import { CardRow } from '@/ui/lists/CardRow'
import { calcDesignSize } from '@/ui/tokens'
import type { TradingAsset } from '../tradingModel'
import { TrendingAssets } from './TrendingAssets'

interface MarketSearchProps {
  searchText: string
  onSearch: (text: string) => void
  trendingAssets: readonly TradingAsset[]
  onAssetPress: (asset: TradingAsset) => void
  /** No assets follow below, so the card ends here. */
  isCardEnd: boolean
}

/** The search field and the trending assets. They are the top of the card that holds the market's list. */
export const MarketSearch = ({
  searchText,
  onSearch,
  trendingAssets,
  onAssetPress,
  isCardEnd,
}: MarketSearchProps) => (
  <CardRow isFirst isLast={isCardEnd}>
    <View style={styles.content}>
      <Search Placeholder="Search crypto to trade" searchText={searchText} onSearch={onSearch} />
      {trendingAssets.length > 0 && <TrendingAssets list={trendingAssets} onAssetPress={onAssetPress} />}
    </View>
  </CardRow>
)

const styles = StyleSheet.create({
  content: { padding: calcDesignSize(16), gap: calcDesignSize(16) },
})
