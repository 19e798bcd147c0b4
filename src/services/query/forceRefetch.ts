import {
  hashKey,
  type Query,
  type QueryClient,
  type QueryFilters,
  type QueryKey,
} from '@tanstack/react-query'
import { currentTick } from './currentTick'

/** When the request of a query went out last. */
const sent = new WeakMap<Query, { turn: symbol; time: number }>()

const queryOf = (client: QueryClient, queryKey: QueryKey) => client.getQueryCache().get(hashKey(queryKey))

const isOnItsWay = (query?: Query): query is Query => !!query && query.state.fetchStatus !== 'idle'

/** Each unit reports the requests that answer the whole question: the next page of a list does not. */
export function markSent(client: QueryClient, queryKey: QueryKey) {
  const query = queryOf(client, queryKey)
  if (query) sent.set(query, { turn: currentTick(), time: Date.now() })
}

/** Whether an answer is on its way that was asked for before that time. */
export function isInFlightFromBefore(time: number, client: QueryClient, queryKey: QueryKey) {
  const query = queryOf(client, queryKey)
  return isOnItsWay(query) && (sent.get(query)?.time ?? 0) < time
}

const quietly = (answer: Promise<unknown>) => void answer.catch(() => undefined)

/**
 * The answer comes from a request that is made now, or was made in the same moment. One that is on its way since
 * longer counts no more: whoever waits for it gets the new answer. The library itself would wait for a first answer.
 */
function replace<Answer>(query: Query | undefined, ask: () => Answer): Answer {
  if (!isOnItsWay(query) || sent.get(query)?.turn === currentTick()) return ask()
  void query.cancel({ silent: true })
  const answer = ask()
  // Who calls with the parameters of an earlier moment may have asked something else: others still wait for this.
  quietly(query.fetch())
  return answer
}

export const forceRefetch = <Answer>(client: QueryClient, queryKey: QueryKey, ask: () => Answer) =>
  replace(queryOf(client, queryKey), ask)

/** Marks a request that nobody waits for. */
const BACKGROUND = {}

/** The data stays as it is when such a request fails, and its failure shows no message. */
export const isInBackground = ({ state }: Query) => state.fetchMeta === BACKGROUND

/** Whether an answer is on its way whose failure nobody would hear of. */
export function isAskedInBackground(client: QueryClient, queryKey: QueryKey) {
  const query = queryOf(client, queryKey)
  return isOnItsWay(query) && isInBackground(query)
}

/**
 * Refetches what is shown, although nobody asked for it. A request in flight is replaced, and its failure is still told.
 * What a screen fetches on demand only, with `enabled: false`, is left out unless `onDemandToo` is set.
 */
export function refetchInBackground(client: QueryClient, filters: QueryFilters, onDemandToo = false) {
  void client.invalidateQueries({ ...filters, refetchType: 'none' })
  for (const query of client.getQueryCache().findAll(filters)) {
    const isAwaited = isOnItsWay(query) && !isInBackground(query)
    const isLoaded = query.getObserversCount() > 0 && query.state.data !== undefined
    const isShown = query.isActive() || (onDemandToo && isLoaded)
    const refetch = () => query.fetch(undefined, isAwaited ? undefined : { meta: BACKGROUND })
    if (isShown || isOnItsWay(query)) quietly(replace(query, refetch))
  }
}

/** After a change: what is shown, or on its way, is asked for anew, and the rest when it is next used. */
export function invalidateAndRefetch(client: QueryClient, filters: QueryFilters) {
  void client.invalidateQueries({ ...filters, refetchType: 'none' })
  for (const query of client.getQueryCache().findAll(filters)) {
    if (query.isActive() || isOnItsWay(query)) quietly(replace(query, () => query.fetch()))
  }
}
