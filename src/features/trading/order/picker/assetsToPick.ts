import { isMoney } from '../orderAsset'
import type { TradingAsset } from '../../tradingModel'
import type { TradingPositions } from '../../tradingStore'

/**
 * The assets that can pay for a purchase, or that a sale can pay out. Those that the customer holds come first.
 * Stablecoins are left out, because the picker lists them with the wallet's tokens.
 */
export function assetsToPick(
  market: readonly TradingAsset[],
  isBuyOrder: boolean,
  positions: TradingPositions | null,
): TradingAsset[] {
  const isHeld = ({ id }: TradingAsset) => id in (positions?.positions ?? {})
  const fitting = market.filter(asset => (isBuyOrder ? asset.isTradeIn : asset.isTradeOut) && !isMoney(asset))
  return [
    ...fitting.filter(isHeld).map(asset => ({ ...asset, hasBalance: true })),
    ...fitting.filter(asset => !isHeld(asset)),
  ]
}
