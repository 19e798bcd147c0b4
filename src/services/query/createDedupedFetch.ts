import { retryWhenSlow } from './retryWhenSlow'
import { currentTick } from './currentTick'

export interface FetchOptions {
  /**
   * Waits for the request that is already in flight instead of replacing it. Set it for polling and for repeated
   * presses: otherwise a response slower than their interval would never arrive.
   */
  joinsInFlight?: boolean
}

export type DedupedFetch<Answer> = (how?: FetchOptions) => Promise<Answer>

interface Sent<Answer> {
  turn: symbol
  isAnswered?: boolean
  answer?: Promise<Answer>
}

/**
 * Makes the fetch function of a store. It follows the same rules as the query units:
 *
 * - Calls within one tick share a request. A later call sends a new request, unless it sets `joinsInFlight`.
 * - Only the response to the newest request is kept. Callers that wait for an older request get that response too.
 * - A request without a response is sent again after some seconds, see `retryWhenSlow`.
 */
export function createDedupedFetch<Answer>(
  request: () => Promise<Answer>,
  keep: (answer: Answer) => unknown,
): DedupedFetch<Answer> {
  let newest: Sent<Answer> = { turn: currentTick(), isAnswered: true }

  async function answerTo(own: Sent<Answer>): Promise<Answer> {
    const [result] = await Promise.allSettled([retryWhenSlow(request, () => newest === own)!])
    if (newest !== own) return newest.answer!
    own.isAnswered = true
    if (result.status === 'rejected') throw result.reason
    keep(result.value)
    return result.value
  }

  return ({ joinsInFlight = false } = {}) => {
    const isShared = !newest.isAnswered && (joinsInFlight || newest.turn === currentTick())
    if (!isShared) {
      newest = { turn: currentTick() }
      newest.answer = answerTo(newest)
    }
    return newest.answer!
  }
}
