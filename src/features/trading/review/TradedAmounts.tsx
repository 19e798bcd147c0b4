import { StyleSheet, View } from 'react-native'
import { LoadingSpinner } from '@/ui/animated/LoadingSpinner'
import { getTradingAssetSymbol } from '@/ui/inputs/quoteAssets'
import { Text } from '@/ui/primitives/Text'
import { TwoSides } from '@/ui/rows/TwoSides'
import { calcDesignSize, colors, space } from '@/ui/tokens'
import type { OrderAsset, OrderPair } from '../order/orderAsset'

interface TradedAmountsProps {
  selectedAssets: OrderPair
  paid: string
  received: string
  /** A newer price is being fetched. */
  isRefreshing?: boolean
}

/** The amount to pay and the amount to receive. */
export function TradedAmounts({
  selectedAssets: { sourceAsset, destinationAsset },
  paid,
  received,
  isRefreshing,
}: TradedAmountsProps) {
  const side = (asset: OrderAsset | null | undefined, amount: string, isLoading?: boolean) => ({
    logoUrl: asset?.logoUrl,
    rgbColor: asset?.rgbColor,
    amount,
    end: (
      <View style={styles.end}>
        {isLoading && <LoadingSpinner size={calcDesignSize(16)} />}
        <Text size={17} color={colors['grey-60']} numberOfLines={1}>
          {getTradingAssetSymbol(asset)}
        </Text>
      </View>
    ),
  })
  return <TwoSides sides={[side(sourceAsset, paid), side(destinationAsset, received, isRefreshing)]} />
}

const styles = StyleSheet.create({
  end: { flexDirection: 'row', justifyContent: 'flex-end', alignItems: 'center', gap: space('spacing_4') },
})
