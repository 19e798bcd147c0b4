import { useEffect, useEffectEvent, useState } from 'react'
import type { FetchOptions } from '@/services/query/createDedupedFetch'

const MAX_RETRIES = 6
const RETRY_DELAY = 1000

interface Retries {
  count: number
  isListEmpty: boolean
  hasFailed: boolean
  /** Another retry is scheduled. */
  isScheduled: boolean
}

const NONE: Retries = { count: 0, isListEmpty: false, hasFailed: false, isScheduled: false }

/** A failure restarts the count of retries, unless the request before it failed too. */
function nextRetries(last: Retries, result: 'cards' | 'empty' | 'failed'): Retries {
  if (result === 'cards') return NONE
  const hasFailed = result === 'failed'
  if (hasFailed && !last.isListEmpty) return last
  const count = hasFailed && !last.hasFailed ? 0 : last.count
  const isScheduled = count < MAX_RETRIES
  return { count: isScheduled ? count + 1 : count, isListEmpty: true, hasFailed, isScheduled }
}

/** An ordered card takes a moment to appear in the list, so an empty list is refetched a few times. */
export function useEmptyListRetries(refetch: (how: FetchOptions) => unknown) {
  const [retries, setRetries] = useState(NONE)
  const retry = useEffectEvent(refetch)
  useEffect(() => {
    if (!retries.isScheduled) return
    // Every component that shows the cards has its own timer. `joinsInFlight` lets them share one request.
    const timer = setTimeout(() => retry({ joinsInFlight: true }), RETRY_DELAY)
    return () => clearTimeout(timer)
  }, [retries])

  return {
    onResult: (result: Parameters<typeof nextRetries>[1]) => setRetries(last => nextRetries(last, result)),
    /** All retries are over, and the list is still empty. */
    areOver: retries.isListEmpty && !retries.isScheduled && !retries.hasFailed,
  }
}
