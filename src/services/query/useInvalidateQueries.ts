import { useQueryClient, type QueryFilters } from '@tanstack/react-query'
import { invalidateAndRefetch } from './forceRefetch'
import type { QueryName } from './queryNames'

/** After a change at the server: marks its data as out of date. A list names several keys, never one composite key. */
export function useInvalidateQueries() {
  const client = useQueryClient()
  return (names: QueryName | QueryName[], filters: Omit<QueryFilters, 'queryKey'> = {}) => {
    for (const name of [names].flat()) invalidateAndRefetch(client, { ...filters, queryKey: [name] })
  }
}
