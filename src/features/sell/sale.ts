import { isPayloadValid, type RampQuote, type RampQuoteRequest } from '@/features/customer/banking/rampApi'
import type { AvailableAsset } from '@/features/customer/wallet/walletModel'
import { isRecord } from '@/services/navigation/isRecord'
import type { SELL_FLOW_ENUM } from './sellFlow'

/** What every screen of a sale hands on to the next, from the amount to the review. */
export interface Sale {
  /** What its price is asked by, again and again. */
  payload: RampQuoteRequest
  selectedAssets: { crypto: AvailableAsset; fiat: AvailableAsset }
  /** Answers the same question, and is shown until the review has an answer of its own. */
  lastQuote?: RampQuote
}

/** As the routes have it: a link opens them without any of it. */
export type SellFlowParams = Partial<Sale> & { flow?: `${SELL_FLOW_ENUM}` }

export function saleOf({ payload, selectedAssets, lastQuote }: SellFlowParams): Sale | undefined {
  const isComplete = isRecord(payload) && isPayloadValid(payload) && !!selectedAssets?.crypto?.id
  return isComplete && selectedAssets.fiat?.id ? { payload, selectedAssets, lastQuote } : undefined
}
