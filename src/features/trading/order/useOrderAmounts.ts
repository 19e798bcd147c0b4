import { useState } from 'react'
import type { Entry } from '@/features/buy/quotes/quotedAmounts'
import { CHANGE_DEBOUNCE } from '@/features/buy/quotes/useLiveQuote'
import { useQuotedAmounts } from '@/features/buy/quotes/useQuotedAmounts'
import { quotedFields } from '@/features/exchange/exchangeLimits'
import type { ApiError } from '@/services/api/apiError'
import { isPositiveAmount, type InvalidAmount } from '@/ui/inputs/amountEntry'
import type { QuoteSide } from '@/ui/inputs/quoteAssets'
import { getTradingQuote, useGetTradingQuotesApi } from '../tradingApi'
import type { TradingQuote } from '../tradingModel'
import { isMoney, type OrderPair } from './orderAsset'
import { expectedProblem, tradingOrderProblem, tradingQuoteRequestOf } from './orderQuote'

const REFRESH_EVERY = 5000

/** The amount to pay and the amount to receive, at a price that is polled. */
export function useOrderAmounts(
  pair: OrderPair,
  isRefreshed: boolean,
  onError: (error: ApiError) => unknown,
) {
  const [quote, setQuote] = useState<TradingQuote | null>(null)
  const [invalidAmount, setInvalidAmount] = useState<InvalidAmount | null>(null)

  const amounts = useQuotedAmounts<TradingQuote>({
    request(entry) {
      const question = tradingQuoteRequestOf(pair, entry)
      return question && getTradingQuote(question)
    },
    onAnswer: take,
    onError,
    refreshEvery: isRefreshed && REFRESH_EVERY,
  })
  const paysMoney = isMoney(pair.sourceAsset)
  const payload = amounts.entry && tradingQuoteRequestOf(pair, amounts.entry)
  // The review polls the same price. Its responses update this page too.
  useGetTradingQuotesApi({ params: payload, enabled: false, onSuccessHandler: amounts.accept })

  function take(answer: TradingQuote): void {
    setQuote(answer)
    setInvalidAmount(tradingOrderProblem(answer, paysMoney))
    const fields = quotedFields(answer)
    if (isPositiveAmount(fields.quote)) return amounts.setSelectedAmount(fields)
    amounts.refuse()
  }

  /** The last price belongs to another asset or amount. */
  function forgetPrice() {
    setQuote(null)
    setInvalidAmount(null)
  }

  return {
    ...amounts,
    quote,
    invalidAmount,
    /** The price request that the review repeats. */
    payload,
    /** `quote` is the price of the amounts that the page shows. */
    isPriced: !!quote && !!payload && amounts.unpricedCard === '',

    /** Runs after a change of an asset. Returns false if there is no amount to request a price for. */
    requote(changed: QuoteSide) {
      forgetPrice()
      return amounts.requote(changed)
    },

    /** Sets the default amount to pay and requests its price. Returns false if that amount is 0. */
    begin(amount: string) {
      forgetPrice()
      amounts.clear()
      if (!isPositiveAmount(amount)) return false
      amounts.setSelectedAmount({ base: amount, quote: '' })
      amounts.askFor({ side: 'base', amount }, CHANGE_DEBOUNCE)
      return true
    },

    edit(side: Entry['side'], amount: string, exact = amount) {
      const isExpected = side === 'quote' && !!quote && isPositiveAmount(amount)
      setInvalidAmount(isExpected ? expectedProblem(amount, quote, paysMoney) : null)
      amounts.edit(side, amount, exact)
    },
  }
}
