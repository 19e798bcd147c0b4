import { useState } from 'react'
import { useScreenMoves } from '@/services/navigation/useScreenMoves'
import { isSum } from '@/ui/inputs/amountEntry'
import type { QuoteSide } from '@/ui/inputs/quoteAssets'
import { afterAnswer, afterEdit, noAmounts, pricedCard, type Entry } from './quotedAmounts'
import { CHANGE_PAUSE, tellTooSmall, TYPING_PAUSE, useLiveQuote, type LiveQuoteProps } from './useLiveQuote'

/**
 * Two amounts of which the customer enters one, while the price gives the other:
 *
 *     const amounts = useQuotedAmounts({ request: entry => getQuote(questionOf(entry)), onAnswer, onError: showError })
 *     <QuoteInputs handleFetchQuote={amounts.edit} showCustomLoader={amounts.awaitedCard} ... />
 *
 * The screen brings its limits, and puts what the answer says into `setSelectedAmount`.
 */
export function useQuotedAmounts<Answer>(props: LiveQuoteProps<Entry, Answer>, first = noAmounts) {
  const { isInFront } = useScreenMoves()
  const [selectedAmount, setSelectedAmount] = useState(first)
  const [asked, setAsked] = useState<{ entry: Entry; priced: QuoteSide | '' } | null>(null)
  const {
    ask,
    forget: forgetQuestion,
    refresh,
    accept,
    isAwaited,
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
  const isUnpriced = isAwaited || isRefused
  const paid: Entry = { side: 'base', amount: selectedAmount.base }
  const isPaidEntered = asked?.entry.side === 'base'
  /**
   * The sum that is paid, or the one entered last as long as it has no price. Nothing without either. An entered sum comes
   * from its entry, because its field may show fewer decimals.
   */
  const lasting = asked && (isUnpriced || isPaidEntered) ? asked.entry : isSum(paid.amount) ? paid : undefined
  return {
    selectedAmount,
    setSelectedAmount,
    /**
     * What a card hands back after every edit. The field keeps `amount`. The price is requested for `exact`, which differs
     * when the user types a rounded balance (see `wholeBalanceOr`).
     */
    edit(side: Entry['side'], amount: string, exact = amount) {
      setSelectedAmount(amounts => afterEdit(amounts, { side, amount }))
      if (isSum(amount)) askFor({ side, amount: exact }, TYPING_PAUSE)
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
    askAnew(priced: QuoteSide) {
      if (!lasting) {
        forget()
        return false
      }
      setSelectedAmount({ ...noAmounts, [lasting.side]: lasting.amount })
      askFor(lasting, CHANGE_PAUSE, priced)
      return true
    },
    /** The card whose amount is still to come, or empty. */
    awaitedCard: isAwaited ? card : '',
    /** The same, also after its price was refused. */
    unpricedCard: isUnpriced ? card : '',
    isAwaited,
    /** The latest question has no answer, or none yet: the last price is that of something else. */
    isUnpriced,
    hasAsked,
  }
}
