import { get } from '@/services/api/requests'
import { plainAmount } from '@/ui/inputs/amountEntry'

export interface ExchangeQuote {
  /** Decimals, as numbers or as text. */
  amountIn: number | string
  amountOut: number | string
  /** Of the second token for one of the first. */
  rate?: number | string
  fees?: number | string
  baseAsset?: { symbol?: string }
  quoteAsset?: { symbol?: string }
  /** The least that is exchanged, in the first token. */
  minFiatAmount?: number | string
}

interface ExchangeQuestion {
  sourceAssetId: string
  destinationAssetId: string
  /** One of the two amounts. */
  amountIn?: string
  amountOut?: string
}

export function getExchangeQuote({
  sourceAssetId,
  destinationAssetId,
  amountIn,
  amountOut,
}: ExchangeQuestion) {
  const query = new URLSearchParams({
    sourceAssetId,
    destinationAssetId,
    ...(amountOut ? { amountOut: plainAmount(amountOut) } : { amountIn: plainAmount(amountIn ?? '') }),
  })
  return get<ExchangeQuote>(`exchange/estimate-exchange?${query.toString()}`)
}
