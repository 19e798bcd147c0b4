import { isStablecoin } from '@/ui/format/currencies'
import { TRENDING_FLAGS, type TradingAsset } from '../tradingModel'
import type { TradingPositions } from '../tradingStore'

/** The stablecoins that pay for trades. They are not listed in the market. */
const PAYMENT_COINS = ['USDT', 'USDC']

/**
 * The assets that the market lists, stablecoins last. An asset that can only be sold is listed only if the customer
 * holds it.
 */
export function marketList(assets: readonly TradingAsset[], positions: TradingPositions['positions'] = {}) {
  const offered = assets.filter(
    ({ id, symbol, isTradeIn, isTradeOut }) =>
      !PAYMENT_COINS.includes(symbol) && (!isTradeIn || isTradeOut || !!positions[id]?.balance),
  )
  return [...offered.filter(asset => !asset.isStablecoin), ...offered.filter(asset => asset.isStablecoin)]
}

export const trendingAmong = (assets: readonly TradingAsset[]) =>
  assets.filter(
    asset =>
      asset.trendingFlag === TRENDING_FLAGS.WINNER && !asset.isStablecoin && !isStablecoin(asset.symbol),
  )

export const withSymbolLike = (text: string, assets: readonly TradingAsset[]) =>
  assets.filter(({ symbol }) => symbol.toLowerCase().includes(text.toLowerCase()))
