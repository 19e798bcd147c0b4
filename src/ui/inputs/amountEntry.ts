import {
  floorToTwoDecimals,
  formatFiatFraction,
  formatFractionBasedOnDecimals,
  getValueWithoutSpaces,
  limitDecimals,
} from '../format/numbers'
import { getFiatSymbol } from '../format/currencies'

/**
 * An amount that a customer enters, as plain decimal text, from the field to the request. A flow brings its own
 * limits; how they are compared and told is the same everywhere.
 */

const plainDecimal = /^\d*\.?\d*$/

/** Whether a text is an amount: digits with at most one point, and no sign. */
export const isAmount = (text: string) => plainDecimal.test(text) && /\d/.test(text)

/** Grouped in threes by one mark, with a fraction behind the other, or with groups enough to tell. */
const grouped = /^\d{1,3}([.,])\d{3}(?:\1\d{3})*(?!\1)[.,]\d+$|^\d{1,3}([.,])\d{3}(?:\2\d{3})+$/

/**
 * What an edit has made of the text that was `shown`, without the groups of a pasted "1,234.50" or "1.234,50". Where a
 * single character was typed, a second mark is a slip.
 */
export function withoutPastedGroups(text: string, shown: string) {
  const isTyped = [...text].some((_, at) => text.slice(0, at) + text.slice(at + 1) === shown)
  const sum = text.replace(/[^\d.,]/g, '')
  const mark = !isTyped && grouped.test(sum) && sum.match(/[.,]/)?.[0]
  return mark ? sum.replaceAll(mark, '') : text
}

function digitsOf(amount: string) {
  const [whole = '', fraction = ''] = amount.split('.')
  return { whole, fraction }
}

/** Digit by digit: a number would lose the last of the eighteen decimals that a token can have. */
export function isGreaterAmount(amount: string, other: string) {
  if (!isAmount(amount)) return false
  if (!isAmount(other)) return Number(amount) > 0
  const [one, two] = [digitsOf(amount), digitsOf(other)]
  const decimals = Math.max(one.fraction.length, two.fraction.length)
  const units = ({ whole, fraction }: typeof one) => BigInt(whole + fraction.padEnd(decimals, '0') || 0)
  return units(one) > units(two)
}

/** Whether there is anything to move or to ask a price for. "0." and "." are on their way to a sum, and none yet. */
export const isPositiveAmount = (amount: string) => isGreaterAmount(amount, '0')

/** Money below a cent is displayed as 0, so screens treat it as no money. */
export const isLessThanCent = (balance: string) => isGreaterAmount('0.01', balance)

export const isSameAmount = (one: string, other: string) =>
  !isGreaterAmount(one, other) && !isGreaterAmount(other, one)

/** As a request takes it: "25." and ".5" are still being typed. */
export function plainAmount(amount: string | number) {
  const text = String(amount)
  if (!isAmount(text)) return text
  const { whole, fraction } = digitsOf(text)
  return [whole || '0', fraction].filter(Boolean).join('.')
}

/** To the nearest cent, half a cent upwards. */
export function roundToCents(amount: string) {
  if (!isAmount(amount)) return '0'
  const { whole, fraction } = digitsOf(amount)
  const cents = BigInt(whole + fraction.slice(0, 2).padEnd(2, '0')) + (fraction.charAt(2) >= '5' ? 1n : 0n)
  const text = String(cents).padStart(3, '0')
  return `${text.slice(0, -2)}.${text.slice(-2)}`
}

/** Up to the next full cent: a minimum that is shown rounded down would be refused. */
export function ceilToCents(amount: string) {
  const floored = floorToTwoDecimals(amount)
  return isGreaterAmount(amount, floored) ? (Number(floored) + 0.01).toFixed(2) : floored
}

/**
 * The amount that a typed one stands for. Balances are shown rounded, so the displayed figure can be higher than the
 * balance. A user who types that figure means the whole balance, and the request must not ask for more than that:
 *
 *     wholeBalanceOr('4.7264', '4.726356', '4.7264') // '4.726356'
 *
 * Any other amount stays as it was typed. `shown` may have a currency sign and spaces. `decimals` is how many the request
 * accepts.
 */
export function wholeBalanceOr(typed: string, balance = '', shown = '', decimals?: number) {
  const isWhole =
    isAmount(balance) &&
    isGreaterAmount(typed, balance) &&
    isSameAmount(typed, getValueWithoutSpaces({ value: shown }))
  return isWhole ? limitDecimals(balance, decimals) : typed
}

/** Down to the cent, which is how balances are shown. */
export const floorToCents = (amount: string) => floorToTwoDecimals(amount)

export interface InvalidAmount {
  type: 'Max.' | 'Min.' | 'Low balance'
  /** The limit as it is told. */
  value?: string
}

interface Limit {
  /** Decimal text. An amount that equals it is allowed. */
  at: string
  shown: string
}

/** What is wrong with an amount. Nothing yet while the field is empty or holds no amount. */
export function checkLimits(
  amount: string,
  { max, min }: { max?: Limit; min?: Limit },
): InvalidAmount | null {
  if (max && isGreaterAmount(amount, max.at)) return { type: 'Max.', value: max.shown }
  if (min && isAmount(amount) && isGreaterAmount(min.at, amount)) return { type: 'Min.', value: min.shown }
  return null
}

/** "Max. 1 234.56" */
export const limitMessage = ({ type, value }: InvalidAmount) => [type, value].filter(Boolean).join(' ')

/** "Min. amount is 10.87" */
export const limitSentence = ({ type, value }: InvalidAmount) => (value ? `${type} amount is ${value}` : type)

/** The limit for money from a balance, which is the balance as shown. */
export const balanceLimit = (balance: string): Limit => ({
  at: floorToCents(balance),
  shown: formatFiatFraction(balance),
})

/**
 * What is wrong with an amount of money from a balance. A payment of more than the exact balance fails, even if both are
 * equal once rounded to cents. The balance as shown is allowed because it stands for the whole balance.
 */
export function balanceProblem(amount: string, balance: string) {
  const shown = formatFiatFraction(balance)
  return checkLimits(wholeBalanceOr(amount, balance, shown), { max: { at: balance, shown } })
}

/** "€1 234.56" */
export const balanceText = (balance: string, currency?: string | null) =>
  `${getFiatSymbol(currency)}${formatFiatFraction(balance)}`

/** "€0.0012": a sum with every digit that counts. A token, which has no sign, is named behind it. */
export function sumText(amount: string, currency?: string | null) {
  const sign = getFiatSymbol(currency)
  const sum = formatFractionBasedOnDecimals(amount)
  return sign ? sign + sum : `${sum} ${currency ?? ''}`.trim()
}

/** The number that a request takes: 0 for an empty field, nothing for a text that is no amount. */
export const amountToSend = (amount: string) =>
  amount === '' ? 0 : isAmount(amount) ? Number(amount) : undefined
