import type { TradingAsset } from '../../tradingModel'
import type { OrderAsset } from '../orderAsset'

interface Pick {
  /** Only what the customer holds pays for a purchase. */
  needsBalance: boolean
  /** On the other side of the order. */
  otherAsset: OrderAsset | null
}

/** Why an asset of the market cannot be picked. */
export function pickRefusal(asset: TradingAsset, { needsBalance, otherAsset }: Pick) {
  if (needsBalance && !asset.hasBalance) return 'Please add balance to your account'
  if (asset.id === otherAsset?.id) return 'You cannot select the same asset'
  if (asset.isExchangeAsset && otherAsset?.isExchangeAsset) {
    return 'You cannot trade between exchangeable assets'
  }
  return undefined
}
