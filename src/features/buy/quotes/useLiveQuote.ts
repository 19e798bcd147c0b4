import { useEffect, useState } from 'react'
import { createLiveQuote, type LiveQuoteHandlers } from './liveQuote'

interface LiveQuoteProps<Question, Answer> extends LiveQuoteHandlers<Question, Answer> {
  /** While it is given, the latest question is asked again after that time. */
  refreshEvery?: number | false
}

/**
 * The price of what is typed on a screen:
 *
 *     const quote = useLiveQuote({ request: getBuyQuote, onAnswer, onError: showError, refreshEvery: 5000 })
 *     quote.ask(question, 1200)
 */
export function useLiveQuote<Question, Answer>({
  refreshEvery,
  ...handlers
}: LiveQuoteProps<Question, Answer>) {
  const [isAwaited, setIsAwaited] = useState(false)
  const [quote] = useState(() => createLiveQuote<Question, Answer>(setIsAwaited))

  useEffect(() => quote.answerTo(handlers))
  useEffect(() => quote.forget, [quote])

  useEffect(() => {
    if (!refreshEvery) return undefined
    const timer = setInterval(quote.refresh, refreshEvery)
    return () => clearInterval(timer)
  }, [quote, refreshEvery])

  return { ...quote, isAwaited }
}
