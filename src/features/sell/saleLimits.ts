import { orderProblem, problemToast } from '@/features/buy/orderLimits'
import { formatCryptoFraction } from '@/ui/format/numbers'
import { isGreaterAmount, isPositiveAmount, type InvalidAmount } from '@/ui/inputs/amountEntry'
import type { QuoteSide, SelectedAmount } from '@/ui/inputs/quoteAssets'

/** Exact decimal strings, because the rounded amounts that the customer sees can be on the other side of the limit. */
export interface SaleLimits {
  /** If it is undefined, no amount is too high: the wallet itself refuses what it does not hold. */
  balance?: string
  minFiatAmount?: string | number
}

/** What is wrong with an amount, and on which card that shows. */
interface SaleProblem extends InvalidAmount {
  card: QuoteSide
}

const balanceProblem = (sold: string, balance?: string): SaleProblem | null =>
  balance !== undefined && isGreaterAmount(sold, balance)
    ? { card: 'sourceAsset', type: 'Max.', value: formatCryptoFraction(balance) }
    : null

/** Checks the amounts of a price. */
export function saleProblem(
  { base, quote }: SelectedAmount,
  { balance, minFiatAmount }: SaleLimits,
): SaleProblem | null {
  const ofPayout = orderProblem(quote, minFiatAmount)
  const onFiat = ofPayout && { ...ofPayout, card: 'destinationAsset' as const }
  if (onFiat?.type === 'Max.') return onFiat
  return balanceProblem(base, balance) ?? onFiat
}

export const INSUFFICIENT = 'Insufficient balance'

/** The text of the toast for amounts that can't be sold, or null. An empty field breaks no limit. */
export function saleRefusal(
  { base, quote }: SelectedAmount,
  { balance, minFiatAmount }: SaleLimits,
): string | null {
  if (balanceProblem(base, balance)) return INSUFFICIENT
  const problem = isPositiveAmount(quote) ? orderProblem(quote, minFiatAmount) : null
  return problem && problemToast(problem)
}
