import { useQueryClient, type InvalidateQueryFilters } from '@tanstack/react-query'

/** Marks server data as out of date. A list names several keys, never one composite key. */
export function useInvalidateQueries() {
  const client = useQueryClient()
  return (keys: string | string[], filters: Omit<InvalidateQueryFilters, 'queryKey'> = {}) => {
    for (const key of [keys].flat()) void client.invalidateQueries({ ...filters, queryKey: [key] })
  }
}
