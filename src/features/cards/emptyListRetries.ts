import { useEffect, useEffectEvent, useState } from 'react'
import type { FetchOptions } from '@/services/query/createDedupedFetch'

const MOST_RETRIES = 6
const RETRY_AFTER = 1000

interface Retries {
  count: number
  isListEmpty: boolean
  hasFailed: boolean
  /** One more is to come. */
  isDue: boolean
}

const NONE: Retries = { count: 0, isListEmpty: false, hasFailed: false, isDue: false }

/** A failure gives the retries a new start, unless the request before it has failed too. */
function afterAnswer(last: Retries, answer: 'cards' | 'empty' | 'failed'): Retries {
  if (answer === 'cards') return NONE
  const hasFailed = answer === 'failed'
  if (hasFailed && !last.isListEmpty) return last
  const count = hasFailed && !last.hasFailed ? 0 : last.count
  const isDue = count < MOST_RETRIES
  return { count: isDue ? count + 1 : count, isListEmpty: true, hasFailed, isDue }
}

/** A new card takes a moment to appear: an empty list is asked for again a few times. */
export function useEmptyListRetries(refetch: (how: FetchOptions) => unknown) {
  const [retries, setRetries] = useState(NONE)
  const ask = useEffectEvent(refetch)
  useEffect(() => {
    if (!retries.isDue) return
    // Everybody who shows the cards counts along: the first one asks, the others join.
    const timer = setTimeout(() => ask({ joinsInFlight: true }), RETRY_AFTER)
    return () => clearTimeout(timer)
  }, [retries])

  return {
    retryAfter: (answer: Parameters<typeof afterAnswer>[1]) => setRetries(last => afterAnswer(last, answer)),
    /** The list has stayed empty all along. */
    areOver: retries.isListEmpty && !retries.isDue && !retries.hasFailed,
  }
}
