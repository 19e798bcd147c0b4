import { useEffect, useRef } from 'react'
import type { FetchOptions } from '@/services/query/createDedupedFetch'

/** Data that was requested less than this many milliseconds ago is not requested again. */
const JUST_NOW = 3000

/**
 * Reloads the same data at most every three seconds, because several events at once, such as those of a login, need
 * much the same data. `reload` replaces an older request that is still in flight, `follow` waits for it instead, and
 * `reloadNow` always reloads.
 */
export function useThrottledReloads<Name extends string>(
  loaders: Record<Name, (how?: FetchOptions) => unknown>,
) {
  const newest = useRef(loaders)
  const askedAt = useRef<Partial<Record<Name, number>>>({})
  useEffect(() => {
    newest.current = loaders
  })

  function ask(names: Name[], how?: FetchOptions) {
    for (const name of names) {
      askedAt.current[name] = Date.now()
      newest.current[name](how)
    }
  }
  // `Math.abs`, because a time in the future means that the device's clock was set back: the data is old.
  const isDue = (name: Name) => Math.abs(Date.now() - (askedAt.current[name] ?? 0)) > JUST_NOW

  return {
    reload: (...names: Name[]) => ask(names.filter(isDue)),
    follow: (...names: Name[]) => ask(names.filter(isDue), { joinsInFlight: true }),
    reloadNow: (...names: Name[]) => ask(names),
  }
}
