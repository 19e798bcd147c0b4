import { isStablecoin } from '@/ui/format/currencies'
import { dayChange } from '../tradedAssets'
import type { TradingAsset } from '../tradingModel'
import type { TradingPositions } from '../tradingStore'

/** What the customer holds of the market, money left out. */
export const heldAssets = (
  assets: readonly TradingAsset[],
  positions: TradingPositions['positions'] = {},
): TradingAsset[] =>
  assets
    .filter(({ id, symbol }) => positions[id] && !isStablecoin(symbol))
    .map(asset => ({ ...asset, hasBalance: true, priceChangePercentage24h: dayChange(asset) }))

/** Profit or loss with its sign before the currency's: "-$12.5". */
export function profitText({ pnlValue = '0', quoteAssetSign = '' }: TradingPositions) {
  const isLoss = pnlValue.startsWith('-')
  return `${isLoss ? '-' : '+'}${quoteAssetSign}${pnlValue.replace(/^[-+]/, '')}`
}
