import { useQueryClient, type QueryFilters } from '@tanstack/react-query'
import { invalidateAndRefetch } from './forceRefetch'
import type { QueryName } from './queryNames'

/**
 * Returns a function to call after a change on the server. It marks the cached data as out of date and refetches what
 * is in use. A list means several keys, not one composite key.
 */
export function useInvalidateQueries() {
  const client = useQueryClient()
  return (names: QueryName | QueryName[], filters: Omit<QueryFilters, 'queryKey'> = {}) => {
    for (const name of [names].flat()) invalidateAndRefetch(client, { ...filters, queryKey: [name] })
  }
}
