import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { noAmounts, type Entry } from '@/features/buy/quotes/quotedAmounts'
import { fieldAmounts, quoteRequestOf } from '@/features/buy/quotes/quoteRequest'
import { CHANGE_DEBOUNCE, useLiveQuote } from '@/features/buy/quotes/useLiveQuote'
import { useQuotedAmounts } from '@/features/buy/quotes/useQuotedAmounts'
import {
  getSellQuote,
  ownQuoteOf,
  type RampQuoteRequest,
  type RampQuotes,
} from '@/features/customer/banking/rampApi'
import type { ApiError } from '@/services/api/apiError'
import { formatCryptoFraction } from '@/ui/format/numbers'
import { isPositiveAmount, wholeBalanceOr } from '@/ui/inputs/amountEntry'
import type { SelectedAmount } from '@/ui/inputs/quoteAssets'
import { saleProblem } from '../saleLimits'
import { useGetSellQuote } from '../sellApi'
import { defaultSoldAmount } from '../soldCoins'
import type { SalePair } from './useSalePair'

const FIRST_PAUSE = 500

/** A price, and what it was asked by. */
interface Answer extends RampQuotes {
  request?: RampQuoteRequest
}

/** What the limits are held against. A new balance judges it anew. */
interface Judged {
  sums: SelectedAmount
  minFiatAmount?: string | number
}

const isSame = (one?: RampQuoteRequest, other?: RampQuoteRequest) =>
  JSON.stringify(one) === JSON.stringify(other)

/** What is sold and what it brings, at the price of the moment. */
export function useSaleAmounts(pair: SalePair, onError: (error: ApiError) => unknown) {
  const { coin, balance, key, isComplete } = pair
  const [answer, setAnswer] = useState<Answer>({})
  const [{ sums, minFiatAmount }, judge] = useState<Judged>({ sums: noAmounts })
  /** By pair, what the customer has entered: no refresh writes over it, and it comes back with its pair. */
  const entered = useRef<Partial<Record<string, Entry>>>({})

  const amounts = useQuotedAmounts<Answer>({
    request(entry) {
      const request = quoteRequestOf(pair, entry)
      return request && getSellQuote(request).then(quotes => ({ ...quotes, request }))
    },
    onAnswer: take,
    onError,
  })
  const { selectedAmount, setSelectedAmount, entry } = amounts
  const payload = entry && quoteRequestOf(pair, entry)

  const [shownFor, setShownFor] = useState(key)
  if (shownFor !== key) {
    // The amounts of one pair never stand beside another.
    setShownFor(key)
    setSelectedAmount(noAmounts)
    judge({ sums: noAmounts })
  }

  // The review asks for the same price again and again: here it is the newest one too.
  useGetSellQuote({
    params: payload,
    enabled: false,
    onSuccessHandler: quotes => amounts.accept({ ...quotes, request: payload }),
  })

  /** Whoever has nothing to sell reads at least from where on they could. A failure changes nothing about that. */
  const least = useLiveQuote({
    request: getSellQuote,
    onAnswer: (quotes: RampQuotes | undefined) =>
      judge({ sums: { base: '', quote: '0' }, minFiatAmount: quotes?.minFiatAmount }),
    onError: () => {},
  })

  const { baseCurrencyCode, chain } = answer.request ?? {}
  const isOfCoin = baseCurrencyCode === coin?.symbol && chain === coin?.chainSymbol
  const own = isSame(answer.request, payload) ? ownQuoteOf(answer.quotes) : undefined
  /** To the last digit. What still waits for its price is left out: there stands the price of something else. */
  const knownAmount: SelectedAmount = own
    ? { base: String(own.baseCurrencyAmount ?? ''), quote: String(own.total ?? '') }
    : { base: '', quote: '', ...(entry && { [entry.side]: entry.amount }) }

  function take(given: Answer, { side }: Entry): void {
    const priced = ownQuoteOf(given.quotes)
    const givenSums = { base: String(priced?.baseCurrencyAmount ?? ''), quote: String(priced?.total ?? '') }
    setAnswer(given)
    judge({ sums: givenSums, minFiatAmount: given.minFiatAmount })
    if (priced && !isPositiveAmount(givenSums.base)) {
      entered.current[key] = { side: 'base', amount: '' }
      return amounts.refuse()
    }
    setSelectedAmount(fieldAmounts(givenSums, side))
  }

  const judgeTyped = ({ side, amount }: Entry) =>
    judge({ sums: side === 'base' ? { ...noAmounts, base: amount } : noAmounts })

  const turnToPair = useEffectEvent(() => {
    least.forget()
    amounts.forget()
    const typed = entered.current[key]
    if (typed && isPositiveAmount(typed.amount)) {
      judgeTyped(typed)
      setSelectedAmount({ ...noAmounts, [typed.side]: typed.amount })
      amounts.askFor(typed, CHANGE_DEBOUNCE)
    } else delete entered.current[key]
  })
  useEffect(() => turnToPair(), [key])

  const propose = useEffectEvent(() => {
    if (!coin || balance === undefined || entered.current[key]) return
    const amount = defaultSoldAmount(balance, coin)
    least.forget()
    if (isPositiveAmount(amount)) {
      setSelectedAmount(shown => ({ ...shown, base: amount }))
      amounts.askFor({ side: 'base', amount }, FIRST_PAUSE)
      return
    }
    amounts.clear()
    const request = quoteRequestOf(pair, { side: 'base', amount: '1' })
    if (request) least.ask(request, 0)
  })
  useEffect(() => {
    if (isComplete) propose()
  }, [isComplete, key, balance])

  const isLeastAwaited = least.isPending || least.isRefused
  const idleCard = !isComplete ? 'fiat' : isLeastAwaited ? 'sourceAsset' : ''
  return {
    selectedAmount,
    setSelectedAmount,
    knownAmount,
    /** The last price of another coin is not shown as that of this one. */
    answer: isOfCoin ? answer : { minFiatAmount: answer.minFiatAmount },
    /** What the review goes on asking. */
    payload,
    /** Answers the payload, or there is none yet. */
    lastQuote: own,
    problem: saleProblem(sums, { balance, minFiatAmount }),
    /** The card that waits for its amount, or empty. Until there is a first question both wait. */
    showCustomLoader: entry ? amounts.unpricedCard : idleCard,
    isAwaited: amounts.isPending,
    isQuoteFetched: amounts.hasAsked,
    refresh: amounts.refresh,

    handleFetchQuote(side: Entry['side'], typed: string) {
      const amount =
        side === 'base'
          ? wholeBalanceOr(typed, balance, formatCryptoFraction(balance), coin?.maxDecimals)
          : typed
      entered.current[key] = { side, amount }
      // Balances that come later choose no other coin any more.
      if (coin) pair.chooseCoin(coin)
      least.forget()
      if (isPositiveAmount(amount)) judgeTyped({ side, amount })
      amounts.edit(side, typed, amount)
    },

    /** After another way of paying out was chosen: the payout stays, and what has no price is asked as it was typed. */
    requote() {
      const amount = own ? String(own.total ?? '') : selectedAmount.quote
      if (amounts.isUnpriced && entry) amounts.askFor(entry, CHANGE_DEBOUNCE, amounts.unpricedCard)
      else if (isPositiveAmount(amount)) amounts.askFor({ side: 'quote', amount }, CHANGE_DEBOUNCE, '')
    },
  }
}
