import { isStablecoin } from '@/ui/format/currencies'
import { dayChange } from '../tradedAssets'
import type { TradingAsset } from '../tradingModel'
import type { TradingPositions } from '../tradingStore'

/** The assets in which the customer has a position, without stablecoins. */
export const heldAssets = (
  assets: readonly TradingAsset[],
  positions: TradingPositions['positions'] = {},
): TradingAsset[] =>
  assets
    .filter(({ id, symbol }) => positions[id] && !isStablecoin(symbol))
    .map(asset => ({ ...asset, hasBalance: true, priceChangePercentage24h: dayChange(asset) }))

/** The profit or loss, with the plus or minus before the currency sign: "-$12.5". */
export function profitText({ pnlValue = '0', quoteAssetSign = '' }: TradingPositions) {
  const isLoss = pnlValue.startsWith('-')
  return `${isLoss ? '-' : '+'}${quoteAssetSign}${pnlValue.replace(/^[-+]/, '')}`
}
