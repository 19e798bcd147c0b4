import { hashKey, useQueryClient, type Query, type QueryKey } from '@tanstack/react-query'
import { useEffect, useEffectEvent } from 'react'
import type { ApiError } from '@/services/api/apiError'
import { isInBackground } from './forceRefetch'
import { runHandler } from './runHandler'

export interface FetchHandlers<Data> {
  /** Runs after every finished fetch while mounted, also when the answer equals the last one. */
  onSuccessHandler?: (data: Data) => unknown
  /** Runs in place of `onSuccessHandler` after a refetch in the background, which the customer did not ask for. */
  onBackgroundSuccessHandler?: (data: Data) => unknown
  /** Not for a failed refetch in the background. */
  onErrorHandler?: (error: ApiError) => unknown
}

/**
 * The cache tells of every finished fetch. An effect on the data would miss an answer that equals the last
 * one, and would run for one that was cached before the mount.
 */
export function useFetchHandlers<Data>(
  queryKey: QueryKey,
  { onSuccessHandler, onBackgroundSuccessHandler = onSuccessHandler, onErrorHandler }: FetchHandlers<Data>,
) {
  const cache = useQueryClient().getQueryCache()
  const hash = hashKey(queryKey)
  const succeeded = useEffectEvent((data: Data, query: Query) =>
    runHandler(isInBackground(query) ? onBackgroundSuccessHandler : onSuccessHandler, data),
  )
  const failed = useEffectEvent((error: ApiError) => runHandler(onErrorHandler, error))

  useEffect(
    () =>
      cache.subscribe(event => {
        if (event.type !== 'updated' || event.query.queryHash !== hash) return
        const { action } = event
        if (action.type === 'success' && !action.manual) succeeded(action.data as Data, event.query)
        if (action.type === 'error' && !isInBackground(event.query))
          failed(action.error as unknown as ApiError)
      }),
    [cache, hash],
  )
}
