import { useEffect, useRef } from 'react'
import type { FetchOptions } from '@/services/query/createDedupedFetch'

/** Data that was requested less than this many milliseconds ago is not requested again. */
const THROTTLE_TIME = 3000

/**
 * Reloads the same data at most every three seconds, because several events at once, such as those of a login, need
 * much the same data. `reload` replaces an older request that is still in flight, `follow` waits for it instead, and
 * `reloadNow` always reloads.
 */
export function useThrottledReloads<Name extends string>(
  loaders: Record<Name, (options?: FetchOptions) => unknown>,
) {
  const newest = useRef(loaders)
  const requestedAt = useRef<Partial<Record<Name, number>>>({})
  useEffect(() => {
    newest.current = loaders
  })

  function load(names: Name[], options?: FetchOptions) {
    for (const name of names) {
      requestedAt.current[name] = Date.now()
      newest.current[name](options)
    }
  }
  // `Math.abs`, because a time in the future means that the device's clock was set back: the data is old.
  const isDue = (name: Name) => Math.abs(Date.now() - (requestedAt.current[name] ?? 0)) > THROTTLE_TIME

  return {
    reload: (...names: Name[]) => load(names.filter(isDue)),
    follow: (...names: Name[]) => load(names.filter(isDue), { joinsInFlight: true }),
    reloadNow: (...names: Name[]) => load(names),
  }
}
