import { useInfiniteQuery, useQueryClient, type InfiniteData, type QueryKey } from '@tanstack/react-query'
import type { ApiError } from '@/services/api/apiError'
import { MINUTE } from '../time'
import { forceRefetch, markSent } from './forceRefetch'
import { useFetchHandlers, type FetchHandlers } from './useFetchHandlers'
import { retryWhenSlow } from './retryWhenSlow'
import type { QueryName } from './queryNames'
import { useReplaceStaleRequest } from './useReplaceStaleRequest'
import { useRefetchOnReturn } from './useRefetchOnReturn'

interface PageRequest<Params> {
  /** Counts from 0. */
  page: number
  size: number
  params: Params
}

export type Pages<Item> = InfiniteData<Item[], number>

export interface PagedQueryUnitProps<Item, Params = void> extends FetchHandlers<Pages<Item>> {
  enabled?: boolean
  /** Keeps the list under a key of its own. */
  customQueryKey?: QueryName
  /** Worked out from the pages held. */
  refetchInterval?: false | ((data: Pages<Item> | undefined) => number | false)
  /** Entries of a page; a shorter page is the last one. */
  size?: number
  params?: Params
}

interface PagedQueryUnitOptions {
  staleTime?: number
  gcTime?: number
  size?: number
}

const SIZE = 10

/**
 * Makes the hook of a list that comes page by page, with the handlers of `createQueryUnit`:
 *
 *     const useGroups = createPagedQueryUnit('transactions-groups', ({ page, size }) => getGroups(page, size))
 *     const { pages, isFetchingNextPage, fetchNextPage } = useGroups({ onErrorHandler: showError })
 *
 * A refetch asks for the loaded pages again, one after the other. A failed page keeps those that are there, and one that
 * does not come is asked for again.
 */
export function createPagedQueryUnit<Item, Params = void>(
  name: QueryName,
  request: (page: PageRequest<Params>) => Promise<Item[] | null | undefined>,
  { size: usualSize = SIZE, ...options }: PagedQueryUnitOptions = {},
) {
  function usePagedQueryUnit(props: PagedQueryUnitProps<Item, Params> = {}) {
    const { enabled = true, customQueryKey, params, size = usualSize, refetchInterval } = props
    const client = useQueryClient()
    const queryKey: QueryKey = [customQueryKey ?? name, ...(params === undefined ? [] : [params])]

    const query = useInfiniteQuery<Item[], ApiError, Pages<Item>, QueryKey, number>({
      ...options,
      retry: false,
      networkMode: 'always',
      // See `useRefetchOnReturn`.
      refetchOnWindowFocus: false,
      refetchOnReconnect: false,
      queryKey,
      queryFn: async ({ pageParam: page, signal }) => {
        if (page === 0) markSent(client, queryKey)
        const ask = () => request({ page, size, params: params as Params })
        return (await retryWhenSlow(ask, () => !signal.aborted)) ?? []
      },
      initialPageParam: 0,
      getNextPageParam: (last, all) => (last.length < size ? undefined : all.length),
      enabled,
      ...(refetchInterval && { refetchInterval: ({ state }) => refetchInterval(state.data) }),
    })

    // The same at every render, unlike the record around them.
    const { refetch: fetchAgain, fetchNextPage } = query
    const refetch = () => forceRefetch(client, queryKey, () => fetchAgain({ cancelRefetch: false }))
    useReplaceStaleRequest(queryKey, enabled, refetch)
    useFetchHandlers<Pages<Item>>(queryKey, props)

    // A glance at another tab of the browser does not reload all pages.
    useRefetchOnReturn(queryKey, ({ state }) => Math.abs(Date.now() - state.dataUpdatedAt) > MINUTE)

    const { data, hasNextPage, isLoading, isError, error, isFetching } = query
    const { isFetchingNextPage, isFetchNextPageError } = query
    return {
      /** Undefined until the first page arrives. */
      pages: data?.pages,
      hasNextPage,
      isLoading,
      isError,
      error,
      isFetching,
      isFetchingNextPage,
      isFetchNextPageError,
      refetch,
      /** Whoever asks again while a page is on its way gets that one. */
      fetchNextPage: () => {
        if (hasNextPage) void fetchNextPage({ cancelRefetch: false })
      },
    }
  }
  return usePagedQueryUnit
}
