import { useState } from 'react'
import { useScreenNavigation } from '@/services/navigation/useScreenNavigation'
import { useThrottledError } from '@/ui/messageSheet/useThrottledError'
import { useGetTradingQuotesApi, type TradingQuoteRequest } from '../tradingApi'
import type { TradingQuote } from '../tradingModel'

const REFRESH_EVERY = 5000

/** Polls the price of a trade. While `isStill` is true, it sends no requests and ignores late responses. */
export function usePolledQuote(first: TradingQuote, question: TradingQuoteRequest, isStill: boolean) {
  const { isInFront } = useScreenNavigation()
  const [quote, setQuote] = useState(first)
  const showRefusal = useThrottledError()
  const { isFetching } = useGetTradingQuotesApi({
    params: question,
    enabled: !isStill,
    refetchInterval: REFRESH_EVERY,
    onSuccessHandler: answer => !isStill && setQuote(answer),
    onErrorHandler: error => !isStill && isInFront() && showRefusal(error),
  })
  return { quote, isQuoteLoading: isFetching && !isStill }
}
