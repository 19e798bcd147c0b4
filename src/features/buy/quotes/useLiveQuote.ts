import { useEffect, useState } from 'react'
import { keyboard } from '@/platform/keyboard'
import { errorAlert } from '@/ui/toasts/toasts'
import { createLiveQuote, nothingAsked, type LiveQuoteHandlers } from './liveQuote'

export const TYPING_DEBOUNCE = 1200
/** After another coin, currency or way of paying. */
export const CHANGE_DEBOUNCE = 100

/** A price that comes to nothing. */
export function tellTooSmall() {
  keyboard.dismiss()
  errorAlert('Amount is too small')
}

export interface LiveQuoteProps<Question, Answer> extends LiveQuoteHandlers<Question, Answer> {
  /** While it is given, the latest question is asked again after that time. */
  refreshEvery?: number | false
}

/**
 * The price of what is typed on a screen:
 *
 *     const quote = useLiveQuote({ request: getBuyQuote, onAnswer, onError: showError, refreshEvery: 5000 })
 *     quote.ask(question, 1200)
 *
 * Where the customer enters one of two amounts and the price gives the other, `useQuotedAmounts` holds both.
 */
export function useLiveQuote<Question, Answer>({
  refreshEvery,
  ...handlers
}: LiveQuoteProps<Question, Answer>) {
  const [state, setState] = useState(nothingAsked)
  const [quote] = useState(() => createLiveQuote<Question, Answer>(setState))

  useEffect(() => quote.answerTo(handlers))
  useEffect(() => quote.forget, [quote])

  useEffect(() => {
    if (!refreshEvery) return undefined
    const timer = setInterval(quote.refresh, refreshEvery)
    return () => clearInterval(timer)
  }, [quote, refreshEvery])

  return { ...quote, ...state }
}
