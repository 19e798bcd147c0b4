import { isSameAmount, isPositiveAmount } from '@/ui/inputs/amountEntry'
import type { QuoteSide, SelectedAmount } from '@/ui/inputs/quoteAssets'

/** The amount that a price is asked by; the other one follows from the answer. */
export interface Entry {
  side: keyof SelectedAmount
  /** Plain decimal text. */
  amount: string
}

export const noAmounts: SelectedAmount = { base: '', quote: '' }

/** The card whose amount the price gives. */
export const pricedCard = ({ side }: Entry): QuoteSide =>
  side === 'base' ? 'destinationAsset' : 'sourceAsset'

/**
 * The two amounts after an edit. What is typed stays as it is. The other amount stays until its price comes, unless
 * none will come: it would stand there as the price of nothing.
 */
export const afterEdit = (amounts: SelectedAmount, { side, amount }: Entry): SelectedAmount => ({
  ...(isPositiveAmount(amount) ? amounts : noAmounts),
  [side]: amount,
})

/** The two amounts after an answer. What it confirms stays as it was typed: "1.0" may be on its way to "1.05". */
export const afterAnswer = (amounts: SelectedAmount, { side, amount }: Entry): SelectedAmount =>
  isSameAmount(amounts[side], amount) ? { ...amounts, [side]: amount } : amounts
