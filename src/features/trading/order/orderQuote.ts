import type { Entry } from '@/features/buy/quotes/quotedAmounts'
import { decimalText } from '@/features/exchange/exchangeLimits'
import { checkLimits, isMore, type InvalidAmount } from '@/ui/inputs/amountEntry'
import type { TradeQuestion } from '../tradingApi'
import type { TradingQuote } from '../tradingModel'
import type { OrderPair } from './orderAsset'

/** What a price is asked by. Nothing while a side is missing. */
export function questionOf(
  { sourceAsset, destinationAsset }: OrderPair,
  { side, amount }: Entry,
): TradeQuestion | undefined {
  if (!sourceAsset || !destinationAsset) return undefined
  const [sourceAssetId, destinationAssetId] = [sourceAsset.id, destinationAsset.id]
  return { sourceAssetId, destinationAssetId, [side === 'base' ? 'amountIn' : 'amountOut']: amount }
}

/** What is wrong with the sum that is paid. Only too little is: a balance that does not suffice is the review's. */
export function orderProblem({ amountIn, minFiatAmount: least }: TradingQuote): InvalidAmount | null {
  if (!least) return null
  return checkLimits(decimalText(amountIn), { min: { at: decimalText(least), shown: String(least) } })
}

/** The same of an amount that is to be received, at the last price: its own is still to come. */
export function expectedProblem(
  received: string,
  { amountIn, amountOut, minFiatAmount: least }: TradingQuote,
): InvalidAmount | null {
  const isTooLittle = Number(received) * Number(amountIn) < Number(least ?? 0) * Number(amountOut)
  return isTooLittle ? { type: 'Min.', value: String(least) } : null
}

/** Less than a cent of money is told as nothing. */
export const toldMoney = (balance: string) => (isMore('0.01', balance) ? '0' : balance)

/** Whether there is enough to pay with. A balance that nobody has told yet refuses nothing. */
export function balanceFlags(balance: string | undefined, { amountIn }: TradingQuote) {
  const noBalanceToTrade = balance !== undefined && !isMore(balance, '0')
  return {
    noBalanceToTrade,
    notEnoughBalance: balance !== undefined && !noBalanceToTrade && isMore(decimalText(amountIn), balance),
  }
}
