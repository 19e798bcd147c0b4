import { FlatList, StyleSheet, View } from 'react-native'
import { Logo } from '@/ui/images/Logo'
import { getTradingAssetSymbol } from '@/ui/inputs/quoteAssets'
import { TrendIndicator } from '@/ui/labels/TrendIndicator'
import { ListRow } from '@/ui/lists/ListRow'
import { Icon } from '@/ui/primitives/Icon'
import { Text } from '@/ui/primitives/Text'
import { Touchable } from '@/ui/primitives/Touchable'
import { calcDesignSize } from '@/ui/tokens'
import { dayChange } from '../tradedAssets'
import type { TradingAsset } from '../tradingModel'

interface TrendingAssetsProps {
  list: readonly TradingAsset[]
  onAssetPress: (asset: TradingAsset) => void
}

/** The trending assets, in a row that scrolls sideways. */
export function TrendingAssets({ list, onAssetPress }: TrendingAssetsProps) {
  const renderItem = ({ item }: { item: TradingAsset }) => (
    <TrendingAsset asset={item} onPress={() => onAssetPress(item)} />
  )
  return (
    <View style={styles.section}>
      <View style={styles.title}>
        <Icon name="trending-up" size={calcDesignSize(20)} />
        <Text size={16} role="heading">
          Trending
        </Text>
      </View>
      <FlatList
        horizontal
        data={list}
        renderItem={({ item, index }) => <ListRow item={item} index={index} renderItem={renderItem} />}
        keyExtractor={({ id }) => id}
        showsHorizontalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        style={styles.row}
        contentContainerStyle={styles.items}
      />
    </View>
  )
}

function TrendingAsset({ asset, onPress }: { asset: TradingAsset; onPress: () => void }) {
  const symbol = getTradingAssetSymbol(asset)
  return (
    <Touchable onPress={onPress} style={styles.item} testID={`${symbol}-list-item`}>
      <Logo uri={asset.logoUrl} size={40} frame={0} style={styles.logo} />
      <View>
        <Text size={17}>{symbol}</Text>
        <TrendIndicator value={dayChange(asset)} customStyle={styles.change} />
      </View>
    </Touchable>
  )
}

const styles = StyleSheet.create({
  section: { gap: calcDesignSize(12) },
  title: { flexDirection: 'row', alignItems: 'center', gap: calcDesignSize(8) },
  // Lets the row scroll up to the edges of the card.
  row: { marginHorizontal: calcDesignSize(-16) },
  items: { gap: calcDesignSize(24), paddingHorizontal: calcDesignSize(16) },
  item: { flexDirection: 'row', alignItems: 'center', gap: calcDesignSize(8) },
  logo: { borderRadius: calcDesignSize(20) },
  change: { justifyContent: 'flex-start' },
})
