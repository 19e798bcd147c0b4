import FooterErrorAlert from '@/features/earn/review/FooterErrorAlert'
import { VolatileWarningContent } from '@/features/earn/review/VolatileWarningContent'
import { getTradingAssetSymbol } from '@/ui/inputs/quoteAssets'
import type { OrderAsset } from '../order/orderAsset'
import type { TradingQuote } from '../tradingModel'
import { BalanceCell } from './BalanceCell'
import { BalanceWarningContent } from './BalanceWarningContent'

interface WarnedTrade {
  /** The price that the order page had when it opened the review. */
  currentQuotes: TradingQuote
  selectedAssets: { sourceAsset: OrderAsset; destinationAsset: OrderAsset }
}

const withSymbol = (asset: OrderAsset) => ({ ...asset, symbol: getTradingAssetSymbol(asset) })

export const VolatileMessageInfo = ({ currentQuotes, selectedAssets }: WarnedTrade) => (
  <FooterErrorAlert
    title="Volatile trade"
    modalContent={
      <VolatileWarningContent
        headerTitle="Volatile trade"
        currentQuotes={currentQuotes}
        selectedAssets={{
          sourceAsset: withSymbol(selectedAssets.sourceAsset),
          destinationAsset: withSymbol(selectedAssets.destinationAsset),
        }}
      />
    }
  />
)

export const NoBalanceMessageInfo = (trade: WarnedTrade) => (
  <FooterErrorAlert
    title="No balance to trade"
    modalContent={<BalanceWarningContent title="No balance" {...trade} />}
  />
)

export const NotEnoughBalanceMessageInfo = (trade: WarnedTrade) => (
  <FooterErrorAlert
    title="Not enough balance"
    modalContent={
      <BalanceWarningContent
        title="Not enough balance"
        {...trade}
        cellItem={<BalanceCell asset={trade.selectedAssets.sourceAsset} />}
      />
    }
  />
)
