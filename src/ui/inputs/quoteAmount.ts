import { stablecoins } from '../format/currencies'
import { cryptoDecimals, getValueWithoutSpaces, numberWithSpaces } from '../format/numbers'
import { calcDesignSize } from '../tokens'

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

const isStablecoin = (symbol?: string | null) => stablecoins.includes(symbol ?? '')

/** Characters that can be typed, grouping spaces included. MAX and quotes put in longer amounts. */
const maxLength = (symbol?: string | null) => (isStablecoin(symbol) ? 8 : 12)

/** The amount that a typed text stands for, or nothing when the edit is refused. `shown` stood there before. */
export function readTypedAmount(text: string, shown: string, symbol?: string | null) {
  if (isStablecoin(symbol) && text.split('.').length > 2) return undefined
  const amount = getValueWithoutSpaces({ value: text, allowEmpty: true })
  const isShorter = text.length < shown.length
  return isShorter || numberWithSpaces(amount).length <= maxLength(symbol) ? amount : undefined
}

/**
 * What MAX puts in: the balance as shown, unless showing it had rounded it up past what the user holds. Then it
 * is the exact balance, cut to the decimals that are shown at that size.
 */
export function readMaxAmount(shownBalance?: string, exactBalance?: string) {
  const shown = getValueWithoutSpaces({ value: shownBalance })
  if (!exactBalance || !isGreater(shown, exactBalance)) return shown
  const { whole, fraction } = digitsOf(exactBalance)
  const kept = fraction.slice(0, cryptoDecimals(`${whole}.${fraction}`)).replace(/0+$/, '')
  return kept ? `${whole}.${kept}` : whole
}

function digitsOf(amount: string) {
  const [whole = '', fraction = ''] = amount.split('.')
  return { whole: whole.replace(/^0+(?=\d)/, '') || '0', fraction }
}

/** Compares digit by digit: numbers would lose the last of the eighteen decimals that a token can have. */
function isGreater(amount: string, other: string) {
  const [a, b] = [digitsOf(amount), digitsOf(other)]
  const wholeLength = Math.max(a.whole.length, b.whole.length)
  const fractionLength = Math.max(a.fraction.length, b.fraction.length)
  const aligned = ({ whole, fraction }: typeof a) =>
    whole.padStart(wholeLength, '0') + fraction.padEnd(fractionLength, '0')
  return aligned(a) > aligned(b)
}
