import { useState } from 'react'
import { getBuyQuote, ownQuoteOf, useGetBuyQuote, type RampQuotes } from '@/features/customer/banking/rampApi'
import { normalizeAmount } from '@/features/customer/decimalStrings'
import type { ApiError } from '@/services/api/apiError'
import { isPositiveAmount, type InvalidAmount } from '@/ui/inputs/amountEntry'
import { orderProblem } from '../orderLimits'
import { useGetPaymentMethods, type RampPaymentMethods } from '../payment-methods/paymentMethodsApi'
import type { Entry } from '../quotes/quotedAmounts'
import { fieldAmounts, quoteRequestOf } from '../quotes/quoteRequest'
import { CHANGE_DEBOUNCE } from '../quotes/useLiveQuote'
import { useQuotedAmounts } from '../quotes/useQuotedAmounts'
import type { PurchasePair } from './usePurchasePair'

const FIRST_SUM = '300'
const FIRST_PAUSE = 500

/** What is paid and what it buys, at the price of the moment. */
export function usePurchaseAmounts(pair: PurchasePair, onError: (error: ApiError) => unknown) {
  const { coin, fiat } = pair
  const [hasBegun, setHasBegun] = useState(false)
  const [isTouched, setIsTouched] = useState(false)
  const [answer, setAnswer] = useState<RampQuotes>({})
  const [invalidAmount, setInvalidAmount] = useState<InvalidAmount | null>(null)

  const amounts = useQuotedAmounts<RampQuotes | undefined>({
    request(entry) {
      const request = quoteRequestOf(pair, entry)
      return request && getBuyQuote(request)
    },
    onAnswer: take,
    onError,
  })
  const { selectedAmount, setSelectedAmount, entry } = amounts
  const payload = entry && quoteRequestOf(pair, entry)
  /** The app's own price of the payload, once there is one. */
  const lastQuote = payload && !amounts.isUnpriced ? ownQuoteOf(answer.quotes) : undefined
  /** What is paid, to the cent: the field shows a long sum that follows from the price in a short form. */
  const sum = normalizeAmount(lastQuote?.total) ?? selectedAmount.quote
  // The review asks for the same price again and again: here it is the newest one too.
  useGetBuyQuote({ params: payload, enabled: false, onSuccessHandler: amounts.accept })
  useGetPaymentMethods({ enabled: false, onSuccessHandler: begin })

  function take({ quotes = [], minFiatAmount }: RampQuotes = {}, { side }: Entry) {
    const own = ownQuoteOf(quotes)
    setAnswer({ quotes, minFiatAmount })
    setInvalidAmount(own ? orderProblem(String(own.total), minFiatAmount) : null)
    if (!own || isPositiveAmount(String(own.total))) {
      return setSelectedAmount(fieldAmounts({ base: own?.baseCurrencyAmount, quote: own?.total }, side))
    }
    amounts.refuse()
  }

  /** Once for each opening: the first sum, and its price if there is everything to ask for it. */
  function begin(methods: RampPaymentMethods) {
    if (hasBegun) return
    setHasBegun(true)
    if (isTouched) return
    setSelectedAmount({ base: '', quote: FIRST_SUM })
    if (coin && fiat && methods[fiat.symbol]?.length) askForSum(FIRST_SUM, FIRST_PAUSE)
  }

  const askForSum = (amount: string, pause: number) => amounts.askFor({ side: 'quote', amount }, pause)

  /** Of a sum that a customer enters. What is no sum yet breaks no limit. */
  const problemOf = (sum: string) => (isPositiveAmount(sum) ? orderProblem(sum, answer.minFiatAmount) : null)

  return {
    selectedAmount,
    setSelectedAmount,
    answer,
    payload,
    lastQuote,
    invalidAmount,
    /** Of going on with the sum as it stands. While it waits for its price, there stands that of something else. */
    problem: amounts.unpricedCard === 'destinationAsset' ? null : problemOf(sum),
    /** The card that waits for its amount, or empty. */
    showCustomLoader: hasBegun || isTouched ? amounts.unpricedCard : ('sourceAsset' as const),
    isQuoteFetched: amounts.hasAsked,
    refresh: amounts.refresh,

    handleFetchQuote(side: Entry['side'], amount: string) {
      setIsTouched(true)
      setInvalidAmount(side === 'quote' ? problemOf(amount) : null)
      amounts.edit(side, amount)
    },

    /** After a change of coin or currency: the sum that is paid stays. */
    requote() {
      // The last price is not that of the new coin, and is not shown as such.
      setAnswer({ minFiatAmount: answer.minFiatAmount })
      setSelectedAmount({ base: '', quote: sum })
      if (isPositiveAmount(sum)) askForSum(sum, CHANGE_DEBOUNCE)
      else amounts.forget()
    },

    /** After a change of the way of paying. What was typed last and has no price yet is asked as it was typed. */
    askQuietly() {
      const latest = amounts.isUnpriced && entry ? entry : { side: 'quote' as const, amount: sum }
      if (isPositiveAmount(latest.amount)) amounts.askFor(latest, CHANGE_DEBOUNCE, amounts.unpricedCard)
    },
  }
}
