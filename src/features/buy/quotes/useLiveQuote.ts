import { useEffect, useState } from 'react'
import { keyboard } from '@/platform/keyboard'
import { errorAlert } from '@/ui/toasts/toasts'
import { createLiveQuote, initialQuoteState, type LiveQuoteHandlers } from './liveQuote'

export const TYPING_DEBOUNCE = 1200
/** Used after a change of coin, currency or payment method. */
export const CHANGE_DEBOUNCE = 100

/** Shown when a price comes to zero. */
export function showTooSmall() {
  keyboard.dismiss()
  errorAlert('Amount is too small')
}

export interface LiveQuoteProps<Params, Answer> extends LiveQuoteHandlers<Params, Answer> {
  /** Interval in milliseconds at which the latest request is sent again. */
  refreshEvery?: number | false
}

/**
 * The price of what the customer types on a screen. `refreshEvery` keeps it current:
 *
 *     const quote = useLiveQuote({ request: getBuyQuote, onResponse, onError: showError, refreshEvery: 5000 })
 *     quote.ask(params, 1200)
 *
 * If the customer enters one of two amounts and the price gives the other, use `useQuotedAmounts`, which holds both.
 */
export function useLiveQuote<Params, Answer>({ refreshEvery, ...handlers }: LiveQuoteProps<Params, Answer>) {
  const [state, setState] = useState(initialQuoteState)
  const [quote] = useState(() => createLiveQuote<Params, Answer>(setState))

  useEffect(() => quote.setHandlers(handlers))
  useEffect(() => quote.forget, [quote])

  useEffect(() => {
    if (!refreshEvery) return undefined
    const timer = setInterval(quote.refresh, refreshEvery)
    return () => clearInterval(timer)
  }, [quote, refreshEvery])

  return { ...quote, ...state }
}
