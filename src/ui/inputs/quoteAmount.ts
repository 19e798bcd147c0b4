import { cryptoDecimals, getValueWithoutSpaces, numberWithSpaces } from '../format/numbers'
import { calcDesignSize } from '../tokens'
import { isAmount, isGreaterAmount } from './amountEntry'

/** Font sizes by the number of characters, each with the one for a long asset symbol beside the amount. */
const fontSteps = [
  [3, 48, 48],
  [5, 40, 37],
  [6, 36, 32],
  [7, 33, 29],
  [8, 31, 27],
  [9, 30, 26],
  [11, 28, 24],
  [12, 26, 22],
  [13, 24, 20],
  [14, 22, 19],
  [15, 20, 18],
  [Infinity, 18, 16],
] as const

/** The longer an amount, the smaller it is written. */
export function calculateFontSize(text: string, hasLongSymbol = false) {
  const [, size, sizeBesideLongSymbol] = fontSteps.find(([characters]) => text.length <= characters)!
  return calcDesignSize(hasLongSymbol ? sizeBesideLongSymbol : size)
}

/** Characters that can be typed, grouping spaces included. MAX and quotes put in longer amounts. */
const LONGEST = 12

/**
 * An amount of a quote as its field shows it. The backend can send 18 decimals, which fit only in tiny letters. The field
 * shows as many as can be typed, and at least those that balances show. The exact amount stays in the quote.
 */
export function readQuotedAmount(amount: string) {
  const { whole, fraction } = digitsOf(amount)
  const decimals = Math.max(LONGEST - `${numberWithSpaces(whole)}.`.length, cryptoDecimals(amount))
  if (fraction.length <= decimals) return amount
  const kept = fraction.slice(0, decimals).replace(/0+$/, '')
  return kept ? `${whole}.${kept}` : whole
}

/** The amount that a typed text stands for, or nothing when the edit is refused. `shown` stood there before. */
export function readTypedAmount(text: string, shown: string, isMoney: boolean) {
  if (isMoney && text.split('.').length > 2) return undefined
  const amount = getValueWithoutSpaces({ value: text, allowEmpty: true })
  // Also a zero at the front stays while somebody deletes: they may be about to put another digit there.
  if (text.length < shown.length) return amount
  const typed = amount.replace(/^0+(?=\d)/, '')
  return numberWithSpaces(typed).length <= LONGEST ? typed : undefined
}

/**
 * What MAX puts in: the balance as shown, unless showing it had rounded it up past what the user holds. Then it
 * is the exact balance, cut to the decimals that are shown at that size.
 */
export function readMaxAmount(shownBalance?: string, exactBalance = '') {
  const shown = getValueWithoutSpaces({ value: shownBalance })
  if (!isAmount(exactBalance) || !isGreaterAmount(shown, exactBalance)) return shown
  const { whole, fraction } = digitsOf(exactBalance)
  const kept = fraction.slice(0, cryptoDecimals(`${whole}.${fraction}`)).replace(/0+$/, '')
  return kept ? `${whole}.${kept}` : whole
}

function digitsOf(amount: string) {
  const [whole = '', fraction = ''] = amount.split('.')
  return { whole: whole.replace(/^0+(?=\d)/, '') || '0', fraction }
}
