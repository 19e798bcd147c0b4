import { NavigationRouteContext } from '@react-navigation/native'
import { hashKey, useQueryClient, type QueryKey } from '@tanstack/react-query'
import { use, useEffect, useEffectEvent } from 'react'
import { isInFlightFromBefore } from './forceRefetch'

/** What was asked for this shortly before a screen opened was asked for it, in milliseconds. */
const JUST_BEFORE = 500

/** Since when each screen has been open, and how many hooks with server data stand on it. */
const visits = new Map<string | undefined, { since: number; hooks: number }>()

/**
 * The library lets whoever mounts wait for a request that is on its way. The parts of one screen share it so; one that
 * is older than the visit is asked anew, for it may be lost, or tell what was true before.
 */
export function useReplaceStaleRequest(queryKey: QueryKey, enabled: boolean, refetch: () => unknown) {
  const screen = use(NavigationRouteContext)?.key
  useEffect(() => {
    const visit = visits.get(screen) ?? { since: Date.now(), hooks: 0 }
    visits.set(screen, visit)
    visit.hooks += 1
    return () => {
      visit.hooks -= 1
      if (visit.hooks === 0) visits.delete(screen)
    }
  }, [screen])

  const client = useQueryClient()
  const hash = hashKey(queryKey)
  const askAnewWhenOld = useEffectEvent(() => {
    const since = visits.get(screen)?.since ?? 0
    if (isInFlightFromBefore(since - JUST_BEFORE, client, queryKey)) refetch()
  })
  useEffect(() => {
    if (enabled) askAnewWhenOld()
  }, [enabled, hash])
}
