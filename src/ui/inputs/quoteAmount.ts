import { cryptoDecimals, getValueWithoutSpaces, numberWithSpaces } from '../format/numbers'
import { calcDesignSize } from '../tokens'
import { isAmount, isGreaterAmount } from './amountEntry'
import type { SelectedAmount } from './quoteAssets'

/** Maximum number of characters, font size, and font size beside a long asset symbol. */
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

/** The longer the amount, the smaller the font. */
export function calculateFontSize(text: string, hasLongSymbol = false) {
  const [, size, sizeBesideLongSymbol] = fontSteps.find(([characters]) => text.length <= characters)!
  return calcDesignSize(hasLongSymbol ? sizeBesideLongSymbol : size)
}

/** How many characters a user can enter, including grouping spaces. MAX and quotes can enter longer amounts. */
const MAX_CHARACTERS = 12

/** The same for an amount of money that is typed and not pasted. */
const MAX_TYPED_MONEY_CHARACTERS = 8

/**
 * A quoted amount as its field shows it. The backend can send 18 decimals, which would fit only in tiny letters. The
 * field shows as many characters as a user can enter, and at least the decimals that balances show. The quote keeps the
 * exact amount.
 */
export function readQuotedAmount(amount: string) {
  const { whole, fraction } = digitsOf(amount)
  const decimals = Math.max(MAX_CHARACTERS - `${numberWithSpaces(whole)}.`.length, cryptoDecimals(amount))
  if (fraction.length <= decimals) return amount
  const kept = fraction.slice(0, decimals).replace(/0+$/, '')
  return kept ? `${whole}.${kept}` : whole
}

/** Both amounts as their fields show them. */
export const readQuotedAmounts = ({ base, quote }: SelectedAmount): SelectedAmount => ({
  base: readQuotedAmount(base),
  quote: readQuotedAmount(quote),
})

/** The amount in a typed text, or undefined if the edit is refused. `shown` is the text before the edit. */
export function readTypedAmount(text: string, shown: string, isMoney: boolean) {
  if (isMoney && text.split('.').length > 2) return undefined
  const amount = getValueWithoutSpaces({ value: text, allowEmpty: true })
  // Leading zeros stay while the user deletes, because the next key may put another digit before them.
  if (text.length < shown.length) return amount
  const typed = amount.replace(/^0+(?=\d)/, '')
  const isTypedMoney = isMoney && text.length === shown.length + 1
  const maxCharacters = isTypedMoney ? MAX_TYPED_MONEY_CHARACTERS : MAX_CHARACTERS
  return numberWithSpaces(typed).length <= maxCharacters ? typed : undefined
}

/**
 * The amount that MAX enters: the balance as shown. If rounding made that higher than the exact balance, MAX enters the
 * exact balance, cut to the number of decimals that the app shows for it.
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
