import type { Entry } from '@/features/buy/quotes/quotedAmounts'
import { toDecimalString } from '@/features/exchange/exchangeLimits'
import { numberWithSpaces } from '@/ui/format/numbers'
import {
  ceilToCents,
  checkLimits,
  floorToCents,
  isLessThanCent,
  isGreaterAmount,
  type InvalidAmount,
} from '@/ui/inputs/amountEntry'
import type { TradingQuoteRequest } from '../tradingApi'
import type { Decimal, TradingQuote } from '../tradingModel'
import type { OrderPair } from './orderAsset'

/** What a price is asked by. Nothing while a side is missing. */
export function tradingQuoteRequestOf(
  { sourceAsset, destinationAsset }: OrderPair,
  { side, amount }: Entry,
): TradingQuoteRequest | undefined {
  if (!sourceAsset || !destinationAsset) return undefined
  const [sourceAssetId, destinationAssetId] = [sourceAsset.id, destinationAsset.id]
  return { sourceAssetId, destinationAssetId, [side === 'base' ? 'amountIn' : 'amountOut']: amount }
}

/** Covers the price changes until the user has typed the minimum. */
const PRICE_MARGIN = 1.01
const DIGITS = 3

/**
 * The minimum as the message names it. The minimum in a coin follows the coin's price and has many digits. So the message
 * names a slightly higher amount of three digits, which fits into the field and is still enough at the next price.
 */
function shownMinimum(least: Decimal, isMoney: boolean) {
  const text = toDecimalString(least)
  if (isMoney) return isGreaterAmount(text, floorToCents(text)) ? ceilToCents(text) : String(least)
  const amount = Number(text) * PRICE_MARGIN
  const step = 10 ** (Math.floor(Math.log10(amount)) + 1 - DIGITS)
  return numberWithSpaces(Number((Math.ceil(amount / step) * step).toPrecision(DIGITS)))
}

/** What is wrong with the sum that is paid. Only too little is: a balance that does not suffice is the review's. */
export function tradingOrderProblem(
  { amountIn, minFiatAmount: least }: TradingQuote,
  isMoney: boolean,
): InvalidAmount | null {
  if (!least) return null
  return checkLimits(toDecimalString(amountIn), {
    min: { at: toDecimalString(least), shown: shownMinimum(least, isMoney) },
  })
}

/** The same of an amount that is to be received, at the last price: its own is still to come. */
export function expectedProblem(
  received: string,
  { amountIn, amountOut, minFiatAmount: least }: TradingQuote,
  isMoney: boolean,
): InvalidAmount | null {
  const isTooLittle = Number(received) * Number(amountIn) < Number(least ?? 0) * Number(amountOut)
  return isTooLittle && least ? { type: 'Min.', value: shownMinimum(least, isMoney) } : null
}

/** Less than a cent of money is told as nothing. */
export const withoutDust = (balance: string) => (isLessThanCent(balance) ? '0' : balance)

/** Whether there is enough to pay with. A balance that nobody has told yet refuses nothing. */
export function balanceFlags(balance: string | undefined, { amountIn }: TradingQuote) {
  const noBalanceToTrade = balance !== undefined && !isGreaterAmount(balance, '0')
  return {
    noBalanceToTrade,
    notEnoughBalance:
      balance !== undefined && !noBalanceToTrade && isGreaterAmount(toDecimalString(amountIn), balance),
  }
}
