import { isMoney } from '../orderAsset'
import type { TradingAsset } from '../../tradingModel'
import type { TradingPositions } from '../../tradingStore'

/** What a purchase can be paid with or a sale paid out in, the held ones first. Money is picked from the wallet. */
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
