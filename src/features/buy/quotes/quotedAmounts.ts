import { isSameAmount, isPositiveAmount } from '@/ui/inputs/amountEntry'
import type { QuoteSide, SelectedAmount } from '@/ui/inputs/quoteAssets'

/** The amount that the customer has entered. The price gives the other one. */
export interface Entry {
  side: keyof SelectedAmount
  /** A decimal string. */
  amount: string
}

export const noAmounts: SelectedAmount = { base: '', quote: '' }

/** The card whose amount comes from the price. */
export const pricedCard = ({ side }: Entry): QuoteSide =>
  side === 'base' ? 'destinationAsset' : 'sourceAsset'

/**
 * Both amounts after an edit. What the customer types stays as it is. The other amount stays until its new price
 * arrives. If there is nothing to price, it is cleared, because it would look like the price of nothing.
 */
export const afterEdit = (amounts: SelectedAmount, { side, amount }: Entry): SelectedAmount => ({
  ...(isPositiveAmount(amount) ? amounts : noAmounts),
  [side]: amount,
})

/**
 * Both amounts after a response. An amount that the response confirms stays as it was typed: a customer who has typed
 * "1.0" may be about to type "1.05".
 */
export const afterResponse = (amounts: SelectedAmount, { side, amount }: Entry): SelectedAmount =>
  isSameAmount(amounts[side], amount) ? { ...amounts, [side]: amount } : amounts
