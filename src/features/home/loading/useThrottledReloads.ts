import { useEffect, useRef } from 'react'
import type { FetchOptions } from '@/services/query/createDedupedFetch'

/** What was asked for this long ago, in milliseconds, is still news. */
const JUST_NOW = 3000

/**
 * Several things that happen at once, such as a sign-in, ask for much the same: what was asked for a moment ago is
 * not asked for again. `follow` also waits for what is on its way since longer, and `reloadNow` asks in any case.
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
  // A time that lies ahead is from before the clock was set back, and no news.
  const isDue = (name: Name) => Math.abs(Date.now() - (askedAt.current[name] ?? 0)) > JUST_NOW

  return {
    reload: (...names: Name[]) => ask(names.filter(isDue)),
    follow: (...names: Name[]) => ask(names.filter(isDue), { joinsInFlight: true }),
    reloadNow: (...names: Name[]) => ask(names),
  }
}
