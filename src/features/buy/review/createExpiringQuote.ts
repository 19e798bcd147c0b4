import { useIsFocused } from '@react-navigation/native'
import { useEffect, useEffectEvent, useState } from 'react'
import { ownQuoteOf, type RampQuote, type RampQuotes } from '@/features/customer/banking/rampApi'
import { useScreenNavigation } from '@/services/navigation/useScreenNavigation'
import type { createPriceUnit } from '@/services/query/createPriceUnit'
import { useThrottledError } from '@/ui/messageSheet/useThrottledError'

/** Seconds for which a price is valid. */
const PRICE_LIFETIME = 10

interface ExpiringQuoteProps<Params> {
  params: Params
  /** False when nothing is converted, because then there is no price. */
  enabled?: boolean
  /** Shown until the first response. */
  lastQuote?: RampQuote
  /** Whether an order is in flight, or a prompt is open. An error message must not replace them. */
  isOccupied: () => boolean
}

/**
 * Creates the hook that keeps the price of a review up to date. When the price expires, a new one is requested, every
 * second until it arrives. This goes on while another screen or a sheet covers the review, so that the customer returns
 * to a valid price.
 */
export const createExpiringQuote = <Params>(
  useQuotes: ReturnType<typeof createPriceUnit<RampQuotes, Params>>,
) =>
  function useExpiringQuote({ params, enabled = true, lastQuote, isOccupied }: ExpiringQuoteProps<Params>) {
    const { isInFront } = useScreenNavigation()
    const isFocused = useIsFocused()
    const showRequestError = useThrottledError({ keepsOpen: true })
    const [countDown, setCountDown] = useState(PRICE_LIFETIME)

    const { data, isFetching, refetch } = useQuotes({
      params,
      enabled: enabled && isFocused,
      onSuccessHandler: () => setCountDown(PRICE_LIFETIME),
      onErrorHandler: error => isInFront() && !isOccupied() && showRequestError(error),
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
      /** The quote to place an order with. */
      own,
      shown: own ?? (data ? undefined : lastQuote),
      minFiatAmount: data?.minFiatAmount,
      isFetchingQuote: isFetching,
      /** Seconds until the price expires. */
      countDown,
    }
  }
