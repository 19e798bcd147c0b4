/** In milliseconds. */
const PATIENCE = 5000
/** A browser holds few requests open at once. */
const MOST_REPEATS = 2

/**
 * For what the customer waits for, such as a price: a request without an answer is sent again after five seconds, and
 * again, as long as `isAwaited`. The first answer counts, so that a slow network brings one too.
 */
export function insist<Answer>(request: () => Promise<Answer>, isAwaited: () => boolean) {
  return new Promise<Answer>((resolve, reject) => {
    let repeats = 0
    const timer = setInterval(() => {
      if (!isAwaited() || repeats === MOST_REPEATS) return clearInterval(timer)
      repeats += 1
      send()
    }, PATIENCE)
    const send = () =>
      void request()
        .finally(() => clearInterval(timer))
        .then(resolve, reject)
    send()
  })
}
