import { isPayloadValid, type RampQuote, type RampQuoteRequest } from '@/features/customer/banking/rampApi'
import type { AvailableAsset } from '@/features/customer/wallet/walletModel'
import { isRecord } from '@/services/navigation/isRecord'
import type { SELL_FLOW_ENUM } from './sellFlow'

/** What each screen of a sale passes to the next, from the amount to the review. */
export interface Sale {
  /** The request for the price, which is sent again and again. */
  payload: RampQuoteRequest
  selectedAssets: { crypto: AvailableAsset; fiat: AvailableAsset }
  /** The last quote for `payload`. The review shows it until it has a new one. */
  lastQuote?: RampQuote
}

/** The parameters in the routes. A link opens the screens without any of them. */
export type SellFlowParams = Partial<Sale> & { flow?: `${SELL_FLOW_ENUM}` }

export function saleOf({ payload, selectedAssets, lastQuote }: SellFlowParams): Sale | undefined {
  const isComplete = isRecord(payload) && isPayloadValid(payload) && !!selectedAssets?.crypto?.id
  return isComplete && selectedAssets.fiat?.id ? { payload, selectedAssets, lastQuote } : undefined
}
