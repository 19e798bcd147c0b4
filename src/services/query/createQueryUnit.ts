import { useQuery, useQueryClient, type QueryKey } from '@tanstack/react-query'
import type { ApiError } from '@/services/api/apiError'
import { forceRefetch, isAskedInBackground, markSent } from './forceRefetch'
import { useFetchHandlers, type FetchHandlers } from './useFetchHandlers'
import { retryWhenSlow } from './retryWhenSlow'
import type { FetchOptions } from './createDedupedFetch'
import type { QueryName } from './queryNames'
import { useReplaceStaleRequest } from './useReplaceStaleRequest'
import { useRefetchOnReturn } from './useRefetchOnReturn'

export interface QueryUnitProps<Data, Params = void> extends FetchHandlers<Data> {
  /** A unit that is not enabled asks only by `refetch`, with the parameters given last. */
  enabled?: boolean
  /** Keeps the answer under a key of its own. */
  customQueryKey?: QueryName
  /** Worked out from the answer held, if it is a function. */
  refetchInterval?: number | false | ((data: Data | undefined) => number | false)
  /** What the request takes; part of the key. */
  params?: Params
}

interface QueryUnitOptions<Params, Empty> {
  staleTime?: number
  gcTime?: number
  /** `retryWithoutResponse` tells a refusal at once. */
  retry?: boolean | number | ((failures: number, error: ApiError) => boolean)
  refetchInterval?: number
  /** Off for what does not change while the customer looks at another tab. */
  refetchOnWindowFocus?: boolean
  /** Given as `data` until an answer has arrived. */
  empty?: Empty
  /** Asks again after some seconds for an answer that does not come, as for a price. What is polled does so too. */
  retriesWhenSlow?: boolean
  /** What of the parameters is part of the question, and so of the key. Without it all of them are. */
  keyOf?: (params: Params) => unknown
}

/**
 * Makes the hook of one request:
 *
 *     export const useGetAvailableChains = createQueryUnit('availableChains', getAvailableChains, { staleTime: HOUR })
 *     const { data, isLoading } = useGetAvailableChains({ onSuccessHandler })
 *
 * A request without a payload gives null.
 */
export function createQueryUnit<Data, Params = void, Empty = undefined>(
  name: QueryName,
  request: (params: Params) => Promise<Data>,
  {
    empty,
    retriesWhenSlow,
    keyOf,
    refetchOnWindowFocus = true,
    ...options
  }: QueryUnitOptions<Params, Empty> = {},
) {
  function useQueryUnit(props: QueryUnitProps<Data, Params> = {}) {
    const { enabled = true, customQueryKey, params, refetchInterval } = props
    const client = useQueryClient()
    const question = params !== undefined && keyOf ? keyOf(params) : params
    const queryKey: QueryKey = [customQueryKey ?? name, ...(question === undefined ? [] : [question])]

    const query = useQuery<Data, ApiError>({
      ...options,
      // Without a network a request fails with a message, instead of waiting unseen until there is one.
      networkMode: 'always',
      // What is loaded is refetched by `useRefetchOnReturn`.
      refetchOnWindowFocus: ({ state }) => refetchOnWindowFocus && state.data === undefined,
      queryKey,
      queryFn: async context => {
        markSent(client, queryKey)
        const ask = () => request(params as Params)
        if (!retriesWhenSlow && !(refetchInterval ?? options.refetchInterval))
          return (await ask()) ?? (null as Data)
        // Whoever reads the signal has the library give up the request when nobody shows the answer any more.
        const { signal } = context
        return (await retryWhenSlow(ask, () => !signal.aborted)) ?? (null as Data)
      },
      enabled,
      ...(refetchInterval !== undefined && {
        refetchInterval:
          typeof refetchInterval === 'function'
            ? ({ state }) => refetchInterval(state.data)
            : refetchInterval,
      }),
    })

    // The same at every render, unlike the record around it.
    const { refetch: fetchAgain } = query
    const join = () => fetchAgain({ cancelRefetch: false })
    // Whoever polls may go on only after an answer or a failure that they hear of.
    const refetch = ({ joinsInFlight }: FetchOptions = {}) =>
      joinsInFlight && !isAskedInBackground(client, queryKey) ? join() : forceRefetch(client, queryKey, join)
    useReplaceStaleRequest(queryKey, enabled, refetch)
    useRefetchOnReturn(
      queryKey,
      held => enabled && refetchOnWindowFocus && held.isStaleByTime(options.staleTime),
    )
    useFetchHandlers<Data>(queryKey, props)

    const { isLoading, isError, error, isFetching, isFetched, isSuccess } = query
    return {
      data: (query.data ?? empty) as Data | Empty,
      /** There was an answer once, if only that there is nothing. A refusal since then changes nothing. */
      isLoaded: query.data !== undefined,
      isLoading,
      isError,
      error,
      isFetching,
      isFetched,
      isSuccess,
      refetch,
    }
  }
  return useQueryUnit
}
