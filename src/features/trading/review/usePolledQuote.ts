import { useState } from 'react'
import { useScreenNavigation } from '@/services/navigation/useScreenNavigation'
import { useThrottledError } from '@/ui/messageSheet/useThrottledError'
import { useGetTradingQuotesApi, type TradingQuoteRequest } from '../tradingApi'
import type { TradingQuote } from '../tradingModel'

/** Polls the price of a trade. While `isPaused` is true, it sends no requests and ignores late responses. */
export function usePolledQuote(initialQuote: TradingQuote, request: TradingQuoteRequest, isPaused: boolean) {
  const { isInFront } = useScreenNavigation()
  const [quote, setQuote] = useState(initialQuote)
  const showThrottledError = useThrottledError()
  const { isFetching } = useGetTradingQuotesApi({
    params: request,
    enabled: !isPaused,
    refetchEnabled: true,
    onSuccessHandler: response => !isPaused && setQuote(response),
    onErrorHandler: error => !isPaused && isInFront() && showThrottledError(error),
  })
  return { quote, isQuoteLoading: isFetching && !isPaused }
}
