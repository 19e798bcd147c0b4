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

/** What is paid and what it brings, at a price that moves. */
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
  // The review asks for the same price again and again: here it is the newest one too.
  useGetTradingQuotesApi({ params: payload, enabled: false, onSuccessHandler: amounts.accept })

  function take(answer: TradingQuote): void {
    setQuote(answer)
    setInvalidAmount(tradingOrderProblem(answer, paysMoney))
    const fields = quotedFields(answer)
    if (isPositiveAmount(fields.quote)) return amounts.setSelectedAmount(fields)
    amounts.refuse()
  }

  /** It is that of something else. */
  function forgetPrice() {
    setQuote(null)
    setInvalidAmount(null)
  }

  return {
    ...amounts,
    quote,
    invalidAmount,
    /** What the review goes on asking. */
    payload,
    /** What is on the screen has a price, and it is this one. */
    isPriced: !!quote && !!payload && amounts.unpricedCard === '',

    /** After a change of an asset. */
    requote(changed: QuoteSide) {
      forgetPrice()
      return amounts.requote(changed)
    },

    /** The first amount of what is paid with. False where there is nothing of it. */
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
