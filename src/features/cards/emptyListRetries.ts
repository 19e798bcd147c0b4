import { useEffect, useEffectEvent, useState } from 'react'
import type { FetchOptions } from '@/services/query/createDedupedFetch'

const MOST_RETRIES = 6
const RETRY_AFTER = 1000

interface Retries {
  count: number
  isListEmpty: boolean
  hasFailed: boolean
  /** Another retry is scheduled. */
  isDue: boolean
}

const NONE: Retries = { count: 0, isListEmpty: false, hasFailed: false, isDue: false }

/** A failure restarts the count of retries, unless the request before it failed too. */
function afterAnswer(last: Retries, answer: 'cards' | 'empty' | 'failed'): Retries {
  if (answer === 'cards') return NONE
  const hasFailed = answer === 'failed'
  if (hasFailed && !last.isListEmpty) return last
  const count = hasFailed && !last.hasFailed ? 0 : last.count
  const isDue = count < MOST_RETRIES
  return { count: isDue ? count + 1 : count, isListEmpty: true, hasFailed, isDue }
}

/** An ordered card takes a moment to appear in the list, so an empty list is refetched a few times. */
export function useEmptyListRetries(refetch: (how: FetchOptions) => unknown) {
  const [retries, setRetries] = useState(NONE)
  const ask = useEffectEvent(refetch)
  useEffect(() => {
    if (!retries.isDue) return
    // Every component that shows the cards has its own timer. `joinsInFlight` lets them share one request.
    const timer = setTimeout(() => ask({ joinsInFlight: true }), RETRY_AFTER)
    return () => clearTimeout(timer)
  }, [retries])

  return {
    retryAfter: (answer: Parameters<typeof afterAnswer>[1]) => setRetries(last => afterAnswer(last, answer)),
    /** All retries are over, and the list is still empty. */
    areOver: retries.isListEmpty && !retries.isDue && !retries.hasFailed,
  }
}
