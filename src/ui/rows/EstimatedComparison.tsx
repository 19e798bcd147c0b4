import { StyleSheet } from 'react-native'
import { Text } from '../primitives/Text'
import { calcDesignSize, colors } from '../tokens'
import { AssetsQuotesComparison, type AssetsQuotesComparisonProps } from './AssetsQuotesComparison'
import { ComponentContainer } from './ComponentContainer'

type Estimate = AssetsQuotesComparisonProps['selectedAssets'] &
  Pick<AssetsQuotesComparisonProps['currentQuotes'], 'amountIn' | 'amountOut'>

/** The amounts that go in and come out at the current price, in a card of a sheet. */
export const EstimatedComparison = ({ amountIn, amountOut, ...selectedAssets }: Estimate) => (
  <ComponentContainer>
    <AssetsQuotesComparison
      selectedAssets={selectedAssets}
      currentQuotes={{ amountIn, amountOut, isAmountOutEstimated: true }}
    />
    <Text size={15} color={colors['grey-60']} style={styles.estimate}>
      This is an estimate. Exchange rates fluctuate so you might get a slightly different amount
    </Text>
  </ComponentContainer>
)

const styles = StyleSheet.create({ estimate: { marginTop: calcDesignSize(12) } })
