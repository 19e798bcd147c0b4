import { useState } from 'react'
import { useScreenMoves } from '@/services/navigation/useScreenMoves'
import { useRepeatedError } from '@/ui/messageSheet/useRepeatedError'
import { useGetTradingQuotesApi, type TradeQuestion } from '../tradingApi'
import type { TradingQuote } from '../tradingModel'

const REFRESH_EVERY = 5000

/** The price of a trade as the market moves. While it stands still nobody is asked, and no late answer counts. */
export function useMovingQuote(first: TradingQuote, question: TradeQuestion, isStill: boolean) {
  const { isInFront } = useScreenMoves()
  const [quote, setQuote] = useState(first)
  const showRefusal = useRepeatedError()
  const { isFetching } = useGetTradingQuotesApi({
    params: question,
    enabled: !isStill,
    refetchInterval: REFRESH_EVERY,
    onSuccessHandler: answer => !isStill && setQuote(answer),
    onErrorHandler: error => !isStill && isInFront() && showRefusal(error),
  })
  return { quote, isQuoteLoading: isFetching && !isStill }
}
