import { ownQuoteOf, type RampQuote } from '@/features/customer/banking/rampApi'

/** What the app's own price is worth nothing in is no price: there is nothing to show then. */
export const shownQuotes = (quotes: readonly RampQuote[] = []): readonly RampQuote[] => {
  const own = ownQuoteOf(quotes)
  return own && Number(own.quoteCurrencyAmount) <= 0 ? [] : quotes
}

/** How much dearer the dearest one is: "1,234.57", or "NaN" without any. */
export const maxSavingsOf = (quotes: readonly RampQuote[] = []) =>
  Number(quotes.at(-1)?.difference).toLocaleString('en-GB', { maximumFractionDigits: 2 })
