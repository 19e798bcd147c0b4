import { orderProblem, problemToast } from '@/features/buy/orderLimits'
import { formatCryptoFraction } from '@/ui/format/numbers'
import { isGreaterAmount, isPositiveAmount, type InvalidAmount } from '@/ui/inputs/amountEntry'
import type { QuoteSide, SelectedAmount } from '@/ui/inputs/quoteAssets'

/** Both as decimal text, to the last digit: what is shown of them is rounded, and may lie on the other side. */
export interface SaleLimits {
  /** Without it nothing is too much: the wallet itself refuses what it does not hold. */
  balance?: string
  minFiatAmount?: string | number
}

/** What is wrong with an amount, on the card that it is entered on. */
interface SaleProblem extends InvalidAmount {
  card: QuoteSide
}

const balanceProblem = (sold: string, balance?: string): SaleProblem | null =>
  balance !== undefined && isGreaterAmount(sold, balance)
    ? { card: 'sourceAsset', type: 'Max.', value: formatCryptoFraction(balance) }
    : null

/** Of a price that was given. */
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

/** The toast for amounts that cannot be sold, or nothing. Fields that hold no sum yet break no limit. */
export function saleRefusal(
  { base, quote }: SelectedAmount,
  { balance, minFiatAmount }: SaleLimits,
): string | null {
  if (balanceProblem(base, balance)) return INSUFFICIENT
  const problem = isPositiveAmount(quote) ? orderProblem(quote, minFiatAmount) : null
  return problem && problemToast(problem)
}
