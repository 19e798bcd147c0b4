import { useQueryClient, type InvalidateQueryFilters } from '@tanstack/react-query'
import type { QueryName } from './queryNames'

/** Marks server data as out of date. A list names several keys, never one composite key. */
export function useInvalidateQueries() {
  const client = useQueryClient()
  return (names: QueryName | QueryName[], filters: Omit<InvalidateQueryFilters, 'queryKey'> = {}) => {
    for (const name of [names].flat()) void client.invalidateQueries({ ...filters, queryKey: [name] })
  }
}
