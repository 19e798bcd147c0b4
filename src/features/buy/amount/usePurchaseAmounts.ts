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

const DEFAULT_AMOUNT = '300'
const DEFAULT_DEBOUNCE = 500

/** The amount to pay and the amount it buys, at the current price. */
export function usePurchaseAmounts(pair: PurchasePair, onError: (error: ApiError) => unknown) {
  const { coin, fiat } = pair
  const [hasBegun, setHasBegun] = useState(false)
  const [isTouched, setIsTouched] = useState(false)
  const [response, setResponse] = useState<RampQuotes>({})
  const [invalidAmount, setInvalidAmount] = useState<InvalidAmount | null>(null)

  const amounts = useQuotedAmounts<RampQuotes | undefined>({
    request(entry) {
      const request = quoteRequestOf(pair, entry)
      return request && getBuyQuote(request)
    },
    onResponse: showResponse,
    onError,
  })
  const { selectedAmount, setSelectedAmount, entry } = amounts
  const payload = entry && quoteRequestOf(pair, entry)
  /** The app's own quote for `payload`, once it has loaded. */
  const lastQuote = payload && !amounts.isUnpriced ? ownQuoteOf(response.quotes) : undefined
  /** The amount to pay, to the cent. If it comes from a price, its field can show it in a shorter form. */
  const paidAmount = normalizeAmount(lastQuote?.total) ?? selectedAmount.quote
  // The review requests the same price again and again. This screen shows those prices too.
  useGetBuyQuote({ params: payload, enabled: false, onSuccessHandler: amounts.accept })
  useGetPaymentMethods({ enabled: false, onSuccessHandler: begin })

  function showResponse({ quotes = [], minFiatAmount }: RampQuotes = {}, latest: Entry) {
    const own = ownQuoteOf(quotes)
    setResponse({ quotes, minFiatAmount })
    setInvalidAmount(own ? orderProblem(String(own.total), minFiatAmount) : null)
    if (!own || isPositiveAmount(String(own.total))) {
      return setSelectedAmount(fieldAmounts({ base: own?.baseCurrencyAmount, quote: own?.total }, latest))
    }
    amounts.refuse()
  }

  /**
   * Runs once for each opening of the screen. Enters the default amount, and requests its price if everything else is
   * known.
   */
  function begin(methods: RampPaymentMethods) {
    if (hasBegun) return
    setHasBegun(true)
    if (isTouched) return
    setSelectedAmount({ base: '', quote: DEFAULT_AMOUNT })
    if (coin && fiat && methods[fiat.symbol]?.length) requestPrice(DEFAULT_AMOUNT, DEFAULT_DEBOUNCE)
  }

  const requestPrice = (amount: string, debounce: number) =>
    amounts.askFor({ side: 'quote', amount }, debounce)

  /** Checks an amount that the customer enters. Text that is not an amount yet breaks no limit. */
  const problemOf = (amount: string) =>
    isPositiveAmount(amount) ? orderProblem(amount, response.minFiatAmount) : null

  return {
    selectedAmount,
    setSelectedAmount,
    response,
    payload,
    lastQuote,
    invalidAmount,
    /**
     * Why the customer can't continue with the current amount. While that amount waits for its price, its field shows
     * an older one, so there is no problem to report.
     */
    problem: amounts.unpricedCard === 'destinationAsset' ? null : problemOf(paidAmount),
    /** The card whose amount is loading, or an empty string. */
    showCustomLoader: hasBegun || isTouched ? amounts.unpricedCard : ('sourceAsset' as const),
    isQuoteFetched: amounts.hasAsked,
    refresh: amounts.refresh,

    handleFetchQuote(side: Entry['side'], amount: string) {
      setIsTouched(true)
      setInvalidAmount(side === 'quote' ? problemOf(amount) : null)
      amounts.edit(side, amount)
    },

    /** Runs after a change of coin or currency. The amount to pay stays. */
    requote() {
      // The last quote doesn't belong to the new coin, so it is removed.
      setResponse({ minFiatAmount: response.minFiatAmount })
      setSelectedAmount({ base: '', quote: paidAmount })
      if (isPositiveAmount(paidAmount)) requestPrice(paidAmount, CHANGE_DEBOUNCE)
      else amounts.forget()
    },

    /**
     * Runs after a change of payment method. If the last entry has no price yet, its price is requested as the customer
     * typed it.
     */
    requoteQuietly() {
      const latest = amounts.isUnpriced && entry ? entry : { side: 'quote' as const, amount: paidAmount }
      if (isPositiveAmount(latest.amount)) amounts.askFor(latest, CHANGE_DEBOUNCE, amounts.unpricedCard)
    },
  }
}
