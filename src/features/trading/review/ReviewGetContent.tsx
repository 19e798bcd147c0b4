import { StyleSheet } from 'react-native'
import { formatFractionBasedOnDecimals } from '@/ui/format/numbers'
import { CardsSheet } from '@/ui/modals/CardsSheet'
import { Text } from '@/ui/primitives/Text'
import { ComponentContainer } from '@/ui/rows/ComponentContainer'
import { calcDesignSize, colors } from '@/ui/tokens'
import type { OrderPair } from '../order/orderAsset'
import type { TradingQuote } from '../tradingModel'
import { TradedAmounts } from './TradedAmounts'

interface ReviewGetContentProps {
  currentQuotes: TradingQuote
  selectedAssets: OrderPair
}

/** Explains that the received amount is an estimate. */
export const ReviewGetContent = ({
  currentQuotes: { amountIn, amountOut },
  selectedAssets,
}: ReviewGetContentProps) => (
  <CardsSheet>
    <ComponentContainer>
      <TradedAmounts
        selectedAssets={selectedAssets}
        paid={formatFractionBasedOnDecimals(amountIn)}
        received={`~${formatFractionBasedOnDecimals(amountOut)}`}
      />
      <Text size={15} color={colors['grey-60']} style={styles.estimate}>
        This is an estimate. Asset prices fluctuate so you might get a slightly different amount, we will
        execute your trade at the best market price available.
      </Text>
    </ComponentContainer>
  </CardsSheet>
)

const styles = StyleSheet.create({
  estimate: { marginTop: calcDesignSize(16) },
})
