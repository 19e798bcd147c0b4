import { useIsFetching } from '@tanstack/react-query'
import { backgroundClient } from './forceRefetch'
import type { QueryName } from './queryNames'

/**
 * Whether any request for data of this name is in flight. Unlike `isFetching` of a unit, it counts background refetches
 * too.
 */
export function useIsInFlight(name: QueryName) {
  const filters = { queryKey: [name] }
  return useIsFetching(filters) + useIsFetching(filters, backgroundClient) > 0
}
