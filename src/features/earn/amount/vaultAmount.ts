import {
  formatCryptoFraction,
  formatFiatFraction,
  formatFractionBasedOnDecimals,
  limitDecimals,
  toDecimalString,
  roundNumber,
} from '@/ui/format/numbers'
import {
  checkLimits,
  floorToCents,
  isAmount,
  isGreaterAmount,
  limitMessage,
  roundToCents,
  wholeBalanceOr,
} from '@/ui/inputs/amountEntry'
import { readMaxAmount } from '@/ui/inputs/quoteAmount'

/** The share of the balance that the app proposes. */
const PROPOSED_PERCENT = 20
const MINIMUM = '1'
/**
 * The decimals of a withdrawn coin and of a whole balance. Requests send numbers, which cannot hold more digits safely.
 */
const DECIMALS = 8
/** The balance has not loaded yet. It does not limit the amount. */
export const UNKNOWN = ''

/**
 * Rounding can lift an amount above the balance. Then the amount is cut instead, so that the app never requests more
 * than there is.
 */
const cutToBalance = (amount: string, balance: string, isStable: boolean) => {
  if (balance === UNKNOWN || !isGreaterAmount(amount, balance)) return amount
  return isStable ? String(limitDecimals(balance, 2)) : readMaxAmount(amount, balance)
}

/** A share of the balance, as a plain decimal string. */
export function shareOf(balance: string, percent: number, isStable: boolean) {
  const share = (Number(balance) * percent) / 100
  const amount = isStable ? floorToCents(toDecimalString(share)) : toDecimalString(roundNumber(share))
  return Number(amount) === 0 ? '0' : cutToBalance(amount, balance, isStable)
}

/** The whole stake. `shareOf` would round the amount of a coin by its size, and so leave some of it in the vault. */
export const allOf = (stake: string, isStable: boolean) =>
  isStable ? shareOf(stake, 100, true) : limitDecimals(stake, DECIMALS)

export function proposedDeposit(balance: string, isStable: boolean) {
  const share = (Number(balance) * PROPOSED_PERCENT) / 100
  if (!isStable) return shareOf(balance, PROPOSED_PERCENT, false)
  return Number(floorToCents(toDecimalString(share))) === 0 ? '0' : share.toFixed(2)
}

/** A stake below the minimum can only be withdrawn as a whole. */
const isBelowMinimum = (stake: string) => stake !== UNKNOWN && isGreaterAmount(MINIMUM, stake)

export const proposedWithdrawal = (stake: string, isStable: boolean) =>
  isStable && isBelowMinimum(stake)
    ? allOf(stake, true)
    : ((Number(stake) * PROPOSED_PERCENT) / 100).toFixed(isStable ? 2 : DECIMALS)

/** The share of the balance that an amount makes up, in percent. */
export function percentOf(amount: string, balance: string) {
  if (balance === UNKNOWN) return 0
  if (isGreaterAmount(amount, balance)) return 100
  const percent = (Number(amount) / Number(balance)) * 100
  return percent > 0 && Number.isFinite(percent) ? percent : 0
}

/**
 * The value of a part of a coin's balance, to the cent. `value` is the value of the whole balance. Returns an empty
 * string if that is unknown.
 */
export function worthOf(amount: string, balance: string, value?: string) {
  const worth = (Number(amount) / Number(balance)) * Number(value)
  return isAmount(amount) && Number.isFinite(worth) ? worth.toFixed(2) : ''
}

export type Direction = 'deposit' | 'withdrawal'

/** The highest amount that is accepted, and how it is shown. It is rounded, so that the rounded balance also passes. */
function limitOf(balance: string, isStable: boolean, direction: Direction) {
  if (direction === 'withdrawal') {
    const at = isStable ? roundToCents(balance) : Number(balance).toFixed(DECIMALS)
    return { at, shown: formatFractionBasedOnDecimals(balance) }
  }
  return isStable
    ? { at: roundToCents(balance), shown: formatFiatFraction(balance) }
    : { at: toDecimalString(roundNumber(Number(balance))), shown: formatCryptoFraction(balance) }
}

/** The typed amount, or the whole balance if the user typed the displayed figure. */
const exactAmount = (amount: string, balance: string, isStable: boolean, direction: Direction) =>
  wholeBalanceOr(amount, balance, limitOf(balance, isStable, direction).shown, DECIMALS)

/** The minimum in money. A stake below it can still be withdrawn as a whole. */
function minimumOf(amount: string, balance: string, direction: Direction) {
  if (direction === 'deposit' || !isBelowMinimum(balance)) return MINIMUM
  const all = allOf(balance, true)
  return isGreaterAmount(all, amount) ? MINIMUM : all
}

/** "Max. 1 234.56" or "Min. 1". Null while the amount is valid. */
export function noticeOf(amount: string, balance: string, isStable: boolean, direction: Direction) {
  const minimum = minimumOf(amount, balance, direction)
  const invalid = checkLimits(exactAmount(amount, balance, isStable, direction), {
    ...(balance !== UNKNOWN && { max: limitOf(balance, isStable, direction) }),
    ...(isStable && { min: { at: minimum, shown: minimum } }),
  })
  return invalid && limitMessage(invalid)
}

const NO_AMOUNT = 'Please enter an amount to continue'

/** The reason why an amount cannot be reviewed, or null. */
export function refusalOf(amount: string, balance: string, isStable: boolean, direction: Direction) {
  if (amount === '' || amount === '0') return NO_AMOUNT
  if (!isStable && Number(amount) === 0)
    return `No amount to ${direction === 'deposit' ? 'deposit' : 'withdraw'}`
  const minimum = minimumOf(amount, balance, direction)
  if (isStable && Number(amount) < Number(minimum)) return `Minimum ${direction} amount is ${minimum}`
  return noticeOf(amount, balance, isStable, direction) ?? (isAmount(amount) ? null : NO_AMOUNT)
}

/** The amount in the request for an estimate. */
export const amountToRequest = (amount: string, balance: string, isStable: boolean, direction: Direction) =>
  Number(cutToBalance(exactAmount(amount, balance, isStable, direction), balance, isStable))
