import { hashKey, useQuery, useQueryClient, type QueryKey } from '@tanstack/react-query'
import { useEffect, useEffectEvent } from 'react'
import type { ApiError } from '@/services/api/apiError'
import { runHandler } from './runHandler'

export interface QueryUnitProps<Data, Params = void> {
  /** Runs after every finished fetch while mounted, also when the answer equals the last one. */
  onSuccessHandler?: (data: Data) => unknown
  onErrorHandler?: (error: ApiError) => unknown
  enabled?: boolean
  /** Keeps the answer under a key of its own. */
  customQueryKey?: string
  refetchInterval?: number | false
  /** What the request takes; part of the key. */
  params?: Params
}

interface QueryUnitOptions<Empty> {
  staleTime?: number
  gcTime?: number
  retry?: boolean | number
  refetchInterval?: number
  /** Given as `data` until an answer has arrived. */
  empty?: Empty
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
  key: string,
  request: (params: Params) => Promise<Data>,
  { empty, ...options }: QueryUnitOptions<Empty> = {},
) {
  return function useQueryUnit(props: QueryUnitProps<Data, Params> = {}) {
    const { onSuccessHandler, onErrorHandler, enabled, customQueryKey, params } = props
    const queryKey: QueryKey = [customQueryKey ?? key, ...(params === undefined ? [] : [params])]

    const query = useQuery<Data, ApiError>({
      ...options,
      // Without a network a request fails with a message, instead of waiting unseen until there is one.
      networkMode: 'always',
      queryKey,
      queryFn: async () => (await request(params as Params)) ?? (null as Data),
      enabled: enabled ?? true,
      ...(props.refetchInterval !== undefined && { refetchInterval: props.refetchInterval }),
    })

    useFinishedFetches<Data>(queryKey, onSuccessHandler, onErrorHandler)

    const { isLoading, isError, error, isFetching, isFetched, isSuccess, refetch } = query
    const data = (query.data ?? empty) as Data | Empty
    return { data, isLoading, isError, error, isFetching, isFetched, isSuccess, refetch }
  }
}

/**
 * The cache tells of every finished fetch. An effect on the data would miss an answer that equals the last
 * one, and would run for one that was cached before the mount.
 */
function useFinishedFetches<Data>(
  queryKey: QueryKey,
  onSuccess?: (data: Data) => unknown,
  onError?: (error: ApiError) => unknown,
) {
  const cache = useQueryClient().getQueryCache()
  const hash = hashKey(queryKey)
  const succeeded = useEffectEvent((data: Data) => runHandler(onSuccess, data))
  const failed = useEffectEvent((error: ApiError) => runHandler(onError, error))

  useEffect(
    () =>
      cache.subscribe(event => {
        if (event.type !== 'updated' || event.query.queryHash !== hash) return
        const { action } = event
        if (action.type === 'success' && !action.manual) succeeded(action.data as Data)
        if (action.type === 'error') failed(action.error as unknown as ApiError)
      }),
    [cache, hash],
  )
}
