import { MOST_PER_ORDER } from '@/features/buy/orderLimits'
import {
  balanceProblem,
  checkLimits,
  isAmount,
  roundToCents,
  type InvalidAmount,
} from '@/ui/inputs/amountEntry'
import { readQuotedAmount } from '@/ui/inputs/quoteAmount'
import type { ExchangeQuote } from './exchangeApi'

/** A number of the server as plain decimal text, also when it is tiny. */
export function decimalText(amount: number | string | undefined) {
  const text = String(amount ?? 0)
  if (isAmount(text)) return text
  const value = Number(text)
  return Number.isFinite(value) && value > 0 ? value.toFixed(18).replace(/\.?0+$/, '') : '0'
}

/** The two amounts of a quote as their fields show them. */
export const quotedFields = ({ amountIn, amountOut }: Pick<ExchangeQuote, 'amountIn' | 'amountOut'>) => ({
  base: readQuotedAmount(decimalText(amountIn)),
  quote: readQuotedAmount(decimalText(amountOut)),
})

/** What is wrong with the sum that is paid. The least counts to the cent. */
export function exchangeProblem(quote: ExchangeQuote, balance = '0'): InvalidAmount | null {
  const paid = decimalText(quote.amountIn)
  const least = quote.minFiatAmount
  return (
    (least
      ? checkLimits(roundToCents(paid), {
          min: { at: roundToCents(decimalText(least)), shown: String(least) },
        })
      : null) ??
    balanceProblem(paid, balance) ??
    checkLimits(paid, { max: { at: MOST_PER_ORDER, shown: MOST_PER_ORDER } })
  )
}
