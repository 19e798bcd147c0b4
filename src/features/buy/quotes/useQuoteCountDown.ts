import { useEffect, useEffectEvent, useState } from 'react'
import type { Asked } from '@/services/query/joined'

/** In seconds. */
const PRICE_LASTS = 10

/**
 * How long the price of a review still counts. At 0 it is asked for anew, every second until there is one, also while
 * another screen or a sheet covers the review: whoever comes back finds a price that holds.
 */
export function useQuoteCountDown(ask: (how: Asked) => unknown) {
  const [countDown, setCountDown] = useState(PRICE_LASTS)
  const tick = useEffectEvent(() => {
    if (countDown > 0) setCountDown(countDown - 1)
    else ask({ isPoll: true })
  })
  useEffect(() => {
    const timer = setInterval(() => tick(), 1000)
    return () => clearInterval(timer)
  }, [countDown])
  /** For every answer. */
  return { countDown, restart: () => setCountDown(PRICE_LASTS) }
}
