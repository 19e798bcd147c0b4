import { useState } from 'react'
import { showError } from '@/services/messageSheet/showError'
import { useScreenMoves } from '@/services/navigation/useScreenMoves'
import { useGetTradingQuotesApi, type TradeQuestion } from '../tradingApi'
import type { TradingQuote } from '../tradingModel'

const REFRESH_EVERY = 5000

/** The price of a trade as the market moves. While it stands still nobody is asked, and no late answer counts. */
export function useMovingQuote(first: TradingQuote, question: TradeQuestion, isStill: boolean) {
  const { isInFront } = useScreenMoves()
  const [quote, setQuote] = useState(first)
  const { isFetching } = useGetTradingQuotesApi({
    params: question,
    enabled: !isStill,
    refetchInterval: REFRESH_EVERY,
    onSuccessHandler: answer => !isStill && setQuote(answer),
    onErrorHandler: error => !isStill && isInFront() && showError(error),
  })
  return { quote, isQuoteLoading: isFetching && !isStill }
}
