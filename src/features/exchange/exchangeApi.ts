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

/**
 * A quote whose `amountIn` has all digits of the requested amount. A JSON number has at most 17 digits. A whole balance can
 * have more, and rounded up it would exceed the balance.
 */
export const withRequestedDigits = <Quote extends Pick<ExchangeQuote, 'amountIn'>>(
  quote: Quote,
  requested: string,
): Quote => (quote.amountIn === Number(requested) ? { ...quote, amountIn: requested } : quote)

export async function getExchangeQuote({
  sourceAssetId,
  destinationAssetId,
  amountIn,
  amountOut,
}: ExchangeQuestion) {
  const requested = plainAmount(amountIn ?? '')
  const query = new URLSearchParams({
    sourceAssetId,
    destinationAssetId,
    ...(amountOut ? { amountOut: plainAmount(amountOut) } : { amountIn: requested }),
  })
  const quote = await get<ExchangeQuote>(`exchange/estimate-exchange?${query.toString()}`)
  return amountOut ? quote : withRequestedDigits(quote, requested)
}
