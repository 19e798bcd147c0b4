import { NavigationRouteContext } from '@react-navigation/native'
import { hashKey, useQueryClient, type QueryKey } from '@tanstack/react-query'
import { use, useEffect, useEffectEvent } from 'react'
import { isInFlightFromBefore } from './forceRefetch'

/** In milliseconds. A request that was sent this shortly before a screen opened was sent for that screen. */
const JUST_BEFORE = 500

/** For each open screen: when it opened, and how many mounted hooks on it use server data. */
const visits = new Map<string | undefined, { since: number; hooks: number }>()

/**
 * Replaces a request in flight that is older than the screen, because it may be lost, or its response out of date. By
 * default the library lets every component that mounts wait for the request in flight. That is right only for
 * components of the same screen, which share a request.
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
  const refetchWhenOlder = useEffectEvent(() => {
    const since = visits.get(screen)?.since ?? 0
    if (isInFlightFromBefore(since - JUST_BEFORE, client, queryKey)) refetch()
  })
  useEffect(() => {
    if (enabled) refetchWhenOlder()
  }, [enabled, hash])
}
