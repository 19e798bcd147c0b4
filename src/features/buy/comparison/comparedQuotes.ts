import { ownQuoteOf, type RampQuote } from '@/features/customer/banking/rampApi'
import { getFiatSymbol } from '@/ui/format/currencies'
import { formatCryptoFraction, formatFiatFraction } from '@/ui/format/numbers'

interface ComparedAsset {
  symbol?: string
  fullName?: string
  logoUrl?: string
}

export interface ComparedAssets {
  crypto?: ComparedAsset
  fiat?: ComparedAsset
}

type Standing = { text: string; color: 'red-50' | 'green-50'; isSupported: boolean }

/** How a provider stands among the others, of which the first one is the best. */
export function standingOf(quote: RampQuote, index: number, fiat?: string): Standing {
  // What cannot be had comes with a price that nobody could pay.
  if (1 / Number(quote.exchangeRate) < 1e-10) {
    return { text: 'Not supported', color: 'red-50', isSupported: false }
  }
  if (index === 0) return { text: 'Best value', color: 'green-50', isSupported: true }
  const text = `${getFiatSymbol(fiat)}${formatFiatFraction(quote.difference)} worse`
  return { text, color: 'red-50', isSupported: true }
}

/** What the provider gives for the sum asked by; of a sale asked by what it brings, what it takes. */
export const offerOf = (quote: RampQuote, isAskedForFiat: boolean) =>
  isAskedForFiat
    ? `${formatFiatFraction(quote.total)} ${quote.quoteCurrencyCode}`
    : `${formatCryptoFraction(quote.baseCurrencyAmount)} ${quote.baseCurrencyCode}`

/** "0.50 EUR" */
export const feeText = (fee?: string, fiat = '') => `${Number(fee ?? 0).toFixed(2)} ${fiat}`

/** Nothing where the app's own price comes to nothing. */
export const shownQuotes = (quotes: readonly RampQuote[] = []): readonly RampQuote[] => {
  const own = ownQuoteOf(quotes)
  return own && Number(own.quoteCurrencyAmount) <= 0 ? [] : quotes
}

/** How much dearer the dearest one is: "1,234.57", or "NaN" without any. */
export const maxSavingsOf = (quotes: readonly RampQuote[] = []) =>
  Number(quotes.at(-1)?.difference).toLocaleString('en-GB', { maximumFractionDigits: 2 })
