import { useState } from 'react'
import { useScreenNavigation } from '@/services/navigation/useScreenNavigation'
import { isPositiveAmount } from '@/ui/inputs/amountEntry'
import type { QuoteSide } from '@/ui/inputs/quoteAssets'
import { afterAnswer, afterEdit, noAmounts, pricedCard, type Entry } from './quotedAmounts'
import {
  CHANGE_DEBOUNCE,
  tellTooSmall,
  TYPING_DEBOUNCE,
  useLiveQuote,
  type LiveQuoteProps,
} from './useLiveQuote'

/**
 * Two amounts of which the customer enters one, while the price gives the other:
 *
 *     const amounts = useQuotedAmounts({ request: entry => getQuote(tradingQuoteRequestOf(entry)), onAnswer, onError: showError })
 *     <QuoteInputs handleFetchQuote={amounts.edit} showCustomLoader={amounts.awaitedCard} ... />
 *
 * The screen brings its limits, and puts what the answer says into `setSelectedAmount`.
 */
export function useQuotedAmounts<Answer>(props: LiveQuoteProps<Entry, Answer>, first = noAmounts) {
  const { isInFront } = useScreenNavigation()
  const [selectedAmount, setSelectedAmount] = useState(first)
  const [asked, setAsked] = useState<{ entry: Entry; priced: QuoteSide | '' } | null>(null)
  const {
    ask,
    forget: forgetQuestion,
    refresh,
    accept,
    isPending,
    isRefused,
    hasAsked,
  } = useLiveQuote<Entry, Answer>({
    ...props,
    onAnswer(answer, entry) {
      props.onAnswer(answer, entry)
      setSelectedAmount(amounts => afterAnswer(amounts, entry))
    },
  })

  /** The price of an amount, as after a change of coin. `priced` is the card that waits for it, empty for none. */
  function askFor(entry: Entry, pause: number, priced: QuoteSide | '' = pricedCard(entry)) {
    setAsked({ entry, priced })
    ask(entry, pause)
  }

  function forget() {
    setAsked(null)
    forgetQuestion()
  }

  /** Empties both fields. */
  function clear() {
    forget()
    setSelectedAmount(noAmounts)
  }

  const card = asked?.priced ?? ''
  const isUnpriced = isPending || isRefused
  const paid: Entry = { side: 'base', amount: selectedAmount.base }
  const isPaidEntered = asked?.entry.side === 'base'
  /**
   * The sum that is paid, or the one entered last as long as it has no price. Nothing without either. An entered sum comes
   * from its entry, because its field may show fewer decimals.
   */
  const lasting =
    asked && (isUnpriced || isPaidEntered) ? asked.entry : isPositiveAmount(paid.amount) ? paid : undefined
  return {
    selectedAmount,
    setSelectedAmount,
    /**
     * What a card hands back after every edit. The field keeps `amount`. The price is requested for `exact`, which differs
     * when the user types a rounded balance (see `wholeBalanceOr`).
     */
    edit(side: Entry['side'], amount: string, exact = amount) {
      setSelectedAmount(amounts => afterEdit(amounts, { side, amount }))
      if (isPositiveAmount(amount)) askFor({ side, amount: exact }, TYPING_DEBOUNCE)
      else forget()
    },
    askFor,
    refresh,
    accept,
    /** No answer counts any more. */
    forget,
    clear,
    /** For a price that comes to nothing. */
    refuse() {
      clear()
      if (isInFront()) tellTooSmall()
    },
    /** What the latest price was asked by. */
    entry: asked?.entry,
    /**
     * After a change of coin: what was entered stays and is priced anew, what was priced goes. `priced` is the card
     * that waits. False where there is nothing to ask.
     */
    requote(priced: QuoteSide) {
      if (!lasting) {
        forget()
        return false
      }
      setSelectedAmount({ ...noAmounts, [lasting.side]: lasting.amount })
      askFor(lasting, CHANGE_DEBOUNCE, priced)
      return true
    },
    /** The card whose amount is still to come, or empty. */
    awaitedCard: isPending ? card : '',
    /** The same, also after its price was refused. */
    unpricedCard: isUnpriced ? card : '',
    isPending,
    /** The latest question has no answer, or none yet: the last price is that of something else. */
    isUnpriced,
    hasAsked,
  }
}
