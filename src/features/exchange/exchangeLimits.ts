import { MAX_PER_ORDER } from '@/features/buy/orderLimits'
import {
  balanceProblem,
  checkLimits,
  isAmount,
  roundToCents,
  type InvalidAmount,
} from '@/ui/inputs/amountEntry'
import type { ExchangeQuote } from './exchangeApi'

/** Converts an amount of the backend to a plain decimal string, without an exponent for tiny numbers. */
export function toDecimalString(amount: number | string | undefined) {
  const text = String(amount ?? 0)
  if (isAmount(text)) return text
  const value = Number(text)
  return Number.isFinite(value) && value > 0 ? value.toFixed(18).replace(/\.?0+$/, '') : '0'
}

/** Both amounts of a quote, with all their digits. */
export const quotedAmounts = ({ amountIn, amountOut }: Pick<ExchangeQuote, 'amountIn' | 'amountOut'>) => ({
  base: toDecimalString(amountIn),
  quote: toDecimalString(amountOut),
})

/** Checks the amount that the customer pays. The minimum is compared in whole cents. */
export function exchangeProblem(quote: ExchangeQuote, balance = '0'): InvalidAmount | null {
  const paid = toDecimalString(quote.amountIn)
  const minimum = quote.minFiatAmount
  return (
    (minimum
      ? checkLimits(roundToCents(paid), {
          min: { at: roundToCents(toDecimalString(minimum)), shown: String(minimum) },
        })
      : null) ??
    balanceProblem(paid, balance) ??
    checkLimits(paid, { max: { at: MAX_PER_ORDER, shown: MAX_PER_ORDER } })
  )
}
