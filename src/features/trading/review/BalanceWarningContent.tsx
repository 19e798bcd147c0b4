import type { ReactElement } from 'react'
import { formatFractionBasedOnDecimals } from '@/ui/format/numbers'
import { getTradingAssetSymbol } from '@/ui/inputs/quoteAssets'
import { CardsSheet } from '@/ui/modals/CardsSheet'
import { Text } from '@/ui/primitives/Text'
import { CellItem } from '@/ui/rows/CellItem'
import { ComponentContainer } from '@/ui/rows/ComponentContainer'
import { titleOnly } from '@/ui/rows/SectionHeader'
import type { OrderPair } from '../order/orderAsset'
import type { TradingQuote } from '../tradingModel'
import { TradedAmounts } from './TradedAmounts'

interface BalanceWarningContentProps {
  title: string
  currentQuotes: TradingQuote
  selectedAssets: OrderPair
  /** The balance of the asset that the customer pays with. By default a row with 0. */
  cellItem?: ReactElement
}

/** Explains that the balance is too low for the order. */
export function BalanceWarningContent({
  title,
  currentQuotes: { amountIn, amountOut },
  selectedAssets,
  cellItem,
}: BalanceWarningContentProps) {
  const { sourceAsset, destinationAsset } = selectedAssets
  const [paid, received] = [sourceAsset, destinationAsset].map(getTradingAssetSymbol)
  return (
    <CardsSheet>
      <ComponentContainer labelName={title} {...titleOnly}>
        <Text size={17}>
          {`You’re trying to sell ${paid} for ${received} but you don’t have enough balance`}
        </Text>
      </ComponentContainer>
      <ComponentContainer>
        <TradedAmounts
          selectedAssets={selectedAssets}
          paid={formatFractionBasedOnDecimals(amountIn)}
          received={formatFractionBasedOnDecimals(amountOut)}
        />
      </ComponentContainer>
      <ComponentContainer handleBorderAndSpacing>
        {cellItem ?? (
          <CellItem
            index={0}
            length={1}
            handleBorderAndSpacing
            imageUrl={sourceAsset?.logoUrl ?? undefined}
            title={paid}
            subtitle="0"
            topValue="0$"
            hideArrow
          />
        )}
      </ComponentContainer>
    </CardsSheet>
  )
}
