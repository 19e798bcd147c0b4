import {
  hashKey,
  type Query,
  type QueryClient,
  type QueryFilters,
  type QueryKey,
} from '@tanstack/react-query'
import { currentTick } from './currentTick'

/** When the latest request of each query was sent. */
const sent = new WeakMap<Query, { tick: symbol; time: number }>()

const queryOf = (client: QueryClient, queryKey: QueryKey) => client.getQueryCache().get(hashKey(queryKey))

const isInFlight = (query?: Query): query is Query => !!query && query.state.fetchStatus !== 'idle'

/**
 * Every unit calls this when it sends a request. For a list only the first page counts, because a refetch starts there.
 */
export function markSent(client: QueryClient, queryKey: QueryKey) {
  const query = queryOf(client, queryKey)
  if (query) sent.set(query, { tick: currentTick(), time: Date.now() })
}

/** Whether a request is in flight that was sent before `time`. */
export function isInFlightFromBefore(time: number, client: QueryClient, queryKey: QueryKey) {
  const query = queryOf(client, queryKey)
  return isInFlight(query) && (sent.get(query)?.time ?? 0) < time
}

const ignoreFailure = (response: Promise<unknown>) => void response.catch(() => undefined)

/**
 * Replaces a request that is already in flight with a new one, because the old response may be out of date. Everybody
 * who was waiting for the old request gets the new response. Calls within one tick share a request.
 *
 * The library's own option `cancelRefetch` is not enough: it replaces no request before the first data has loaded.
 */
function replace<Result>(query: Query | undefined, refetch: () => Result): Result {
  if (!isInFlight(query) || sent.get(query)?.tick === currentTick()) return refetch()
  void query.cancel({ silent: true })
  const response = refetch()
  // `refetch` may load another query, if the parameters of its hook have changed since it was created. Other components
  // still wait for this one. If `refetch` has just started it, `fetch` joins that request.
  ignoreFailure(query.fetch())
  return response
}

export const forceRefetch = <Result>(client: QueryClient, queryKey: QueryKey, refetch: () => Result) =>
  replace(queryOf(client, queryKey), refetch)

/** Marks a refetch that the app started by itself, not for the user. */
const BACKGROUND = {}

/** Whether the latest request was a background refetch. If one fails, the old data stays and the user sees no error. */
export const isInBackground = ({ state }: Query) => state.fetchMeta === BACKGROUND

/** Whether a background refetch is in flight. */
export function isInFlightInBackground(client: QueryClient, queryKey: QueryKey) {
  const query = queryOf(client, queryKey)
  return isInFlight(query) && isInBackground(query)
}

/**
 * Refetches the data that mounted components use, without an error message if that fails. A request in flight is
 * replaced. If it was sent for the user, the new one still reports its failure.
 *
 * Queries with `enabled: false`, which a screen fetches on demand, are refetched only if `onDemandToo` is set.
 */
export function refetchInBackground(client: QueryClient, filters: QueryFilters, onDemandToo = false) {
  void client.invalidateQueries({ ...filters, refetchType: 'none' })
  for (const query of client.getQueryCache().findAll(filters)) {
    const isForUser = isInFlight(query) && !isInBackground(query)
    const isLoaded = query.getObserversCount() > 0 && query.state.data !== undefined
    const isShown = query.isActive() || (onDemandToo && isLoaded)
    const refetch = () => query.fetch(undefined, isForUser ? undefined : { meta: BACKGROUND })
    if (isShown || isInFlight(query)) ignoreFailure(replace(query, refetch))
  }
}

/** For use after a change on the server. Queries in use or in flight are refetched now, the others when next used. */
export function invalidateAndRefetch(client: QueryClient, filters: QueryFilters) {
  void client.invalidateQueries({ ...filters, refetchType: 'none' })
  for (const query of client.getQueryCache().findAll(filters)) {
    if (query.isActive() || isInFlight(query)) ignoreFailure(replace(query, () => query.fetch()))
  }
}
