import { useIsFocused } from '@react-navigation/native'
import { useEffect, useEffectEvent, useState } from 'react'
import { ownQuoteOf, type RampQuote, type RampQuotes } from '@/features/customer/banking/rampApi'
import { useScreenNavigation } from '@/services/navigation/useScreenNavigation'
import type { createPriceUnit } from '@/services/query/createPriceUnit'
import { useThrottledError } from '@/ui/messageSheet/useThrottledError'

/** In seconds. */
const PRICE_LASTS = 10

interface ReviewedPriceProps<Question> {
  params: Question
  /** Off where what is paid arrives as it is. */
  enabled?: boolean
  /** Shown until the first answer. */
  lastQuote?: RampQuote
  /** An order runs, or the customer is asked something: no refusal may take its place. */
  isOccupied: () => boolean
}

/**
 * Makes the hook by which a review follows its price. At the end of its time a price is asked for anew, every second
 * until there is one, also while another screen or a sheet covers the review: whoever comes back finds one that holds.
 */
export const createExpiringQuote = <Question>(
  useQuotes: ReturnType<typeof createPriceUnit<RampQuotes, Question>>,
) =>
  function useReviewedPrice({ params, enabled = true, lastQuote, isOccupied }: ReviewedPriceProps<Question>) {
    const { isInFront } = useScreenNavigation()
    const isFocused = useIsFocused()
    const showRefusal = useThrottledError()
    const [countDown, setCountDown] = useState(PRICE_LASTS)

    const { data, isFetching, refetch } = useQuotes({
      params,
      enabled: enabled && isFocused,
      onSuccessHandler: () => setCountDown(PRICE_LASTS),
      onErrorHandler: error => isInFront() && !isOccupied() && showRefusal(error),
    })

    const tick = useEffectEvent(() => {
      if (countDown > 0) setCountDown(countDown - 1)
      else void refetch({ joinsInFlight: true })
    })
    useEffect(() => {
      if (!enabled) return undefined
      const timer = setInterval(() => tick(), 1000)
      return () => clearInterval(timer)
    }, [countDown, enabled])

    const own = ownQuoteOf(data?.quotes)
    return {
      /** What an order is placed by. */
      own,
      shown: own ?? (data ? undefined : lastQuote),
      minFiatAmount: data?.minFiatAmount,
      isFetchingQuote: isFetching,
      /** Seconds for which the price still counts. */
      countDown,
    }
  }
