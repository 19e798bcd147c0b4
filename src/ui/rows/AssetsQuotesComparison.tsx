import { formatFractionBasedOnDecimals } from '../format/numbers'
import { Text } from '../primitives/Text'
import { colors } from '../tokens'
import { TwoSides } from './TwoSides'

interface ComparedAsset {
  symbol?: string | null
  logoUrl?: string | null
  /** "#rrggbb". Default: the logo's dominant colour. */
  rgbColor?: string | null
}

/** Numbers or decimal strings. */
interface ComparedAmounts {
  amountIn?: number | string
  amountOut?: number | string
  isAmountOutEstimated?: boolean
  usdValueIn?: number | string
  usdValueOut?: number | string
}

export interface AssetsQuotesComparisonProps {
  selectedAssets: { sourceAsset?: ComparedAsset | null; destinationAsset?: ComparedAsset | null }
  currentQuotes: ComparedAmounts
}

const worth = (value: number | string | undefined, prefix = '') =>
  Number(value ?? 0) === 0 ? '' : `${prefix}${value} USD`

const sideOf = (asset: ComparedAsset | null | undefined, amount: string, value: string) => ({
  logoUrl: asset?.logoUrl,
  rgbColor: asset?.rgbColor,
  amount: (
    <>
      {amount}
      <Text size={17} color={colors['grey-60']}>{` ${asset?.symbol ?? ''}`}</Text>
    </>
  ),
  end: (
    <Text size={15} color={colors['grey-60']} textAlign="right">
      {value}
    </Text>
  ),
})

/** The amounts that go in and come out, with their values in USD. */
export const AssetsQuotesComparison = ({
  selectedAssets: { sourceAsset, destinationAsset },
  currentQuotes: { amountIn, amountOut, isAmountOutEstimated, usdValueIn, usdValueOut },
}: AssetsQuotesComparisonProps) => (
  <TwoSides
    sides={[
      sideOf(sourceAsset, formatFractionBasedOnDecimals(amountIn), worth(usdValueIn)),
      sideOf(
        destinationAsset,
        `${isAmountOutEstimated ? '~' : ''}${formatFractionBasedOnDecimals(amountOut)}`,
        worth(usdValueOut, '~'),
      ),
    ]}
  />
)
