import type { TradingAsset } from '../../tradingModel'
import type { OrderAsset } from '../orderAsset'

interface PickConditions {
  /** The picked asset pays for a purchase, so the customer must hold some of it. */
  needsBalance: boolean
  /** The asset on the other side of the order. */
  otherAsset: OrderAsset | null
}

/** The message for an asset that can't be picked. Undefined if it can. */
export function pickRefusal(asset: TradingAsset, { needsBalance, otherAsset }: PickConditions) {
  if (needsBalance && !asset.hasBalance) return 'Please add balance to your account'
  if (asset.id === otherAsset?.id) return 'You cannot select the same asset'
  if (asset.isExchangeAsset && otherAsset?.isExchangeAsset) {
    return 'You cannot trade between exchangeable assets'
  }
  return undefined
}
