import { StyleSheet, View } from 'react-native'
import { formatFractionBasedOnDecimals } from '../format/numbers'
import { ShadowedImage } from '../images/ShadowedImage'
import { Text } from '../primitives/Text'
import { calcDesignSize, colors } from '../tokens'

interface ComparedAsset {
  symbol?: string | null
  logoUrl?: string | null
  /** "#rrggbb"; without it the logo's own colour is taken. */
  rgbColor?: string | null
}

/** Numbers or plain decimal texts. */
interface ComparedAmounts {
  amountIn?: number | string
  amountOut?: number | string
  isAmountOutEstimated?: boolean
  usdValueIn?: number | string
  usdValueOut?: number | string
}

interface AssetsQuotesComparisonProps {
  selectedAssets: { sourceAsset?: ComparedAsset | null; destinationAsset?: ComparedAsset | null }
  currentQuotes: ComparedAmounts
}

const worth = (value: number | string | undefined, prefix = '') =>
  Number(value ?? 0) === 0 ? '' : `${prefix}${value} USD`

/** What goes in and what comes out, one below the other. */
export const AssetsQuotesComparison = ({
  selectedAssets: { sourceAsset, destinationAsset },
  currentQuotes: { amountIn, amountOut, isAmountOutEstimated, usdValueIn, usdValueOut },
}: AssetsQuotesComparisonProps) => (
  <View style={styles.rows}>
    <View style={styles.thread} />
    <Side asset={sourceAsset} amount={formatFractionBasedOnDecimals(amountIn)} value={worth(usdValueIn)} />
    <Side
      asset={destinationAsset}
      amount={`${isAmountOutEstimated ? '~' : ''}${formatFractionBasedOnDecimals(amountOut)}`}
      value={worth(usdValueOut, '~')}
    />
  </View>
)

const Side = ({ asset, amount, value }: { asset?: ComparedAsset | null; amount: string; value: string }) => (
  <View style={styles.row}>
    <View style={styles.left}>
      <ShadowedImage imageUrl={asset?.logoUrl} rgbColor={asset?.rgbColor} customImageStyle={styles.logo} />
      <Text size={17} weight="semi-bold" style={styles.amount}>
        {amount}
        <Text size={17} color={colors['grey-60']}>{` ${asset?.symbol ?? ''}`}</Text>
      </Text>
    </View>
    <Text size={15} color={colors['grey-60']} textAlign="right" style={styles.value}>
      {value}
    </Text>
  </View>
)

const styles = StyleSheet.create({
  rows: { gap: calcDesignSize(12) },
  thread: {
    position: 'absolute',
    top: calcDesignSize(24),
    left: calcDesignSize(11),
    height: calcDesignSize(12),
    borderLeftWidth: 1,
    borderStyle: 'dashed',
    borderColor: colors['grey-40'],
  },
  row: { flexDirection: 'row', alignItems: 'center' },
  left: { width: '70%', flexDirection: 'row', alignItems: 'center', gap: calcDesignSize(8) },
  logo: { width: calcDesignSize(24), height: calcDesignSize(24), borderRadius: calcDesignSize(12) },
  amount: { flexShrink: 1 },
  value: { width: '30%' },
})
