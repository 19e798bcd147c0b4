/** In milliseconds. */
const PATIENCE = 5000
/** A browser holds few requests open at once. */
const MOST_REPEATS = 2

/**
 * For what the customer waits for, such as a price: a request without an answer is sent again after five seconds, and
 * again, as long as `isAwaited`. The first answer counts, so that a slow network brings one too, and of failures only
 * that of the newest request. Where there is nothing to send, nothing is given.
 */
export function retryWhenSlow<Answer>(request: () => Promise<Answer> | undefined, isAwaited: () => boolean) {
  const first = request()
  if (!first) return undefined
  let timer: ReturnType<typeof setInterval>
  return new Promise<Answer>((resolve, reject) => {
    let newest: Promise<Answer>
    let repeats = 0
    function listenTo(sent: Promise<Answer>) {
      newest = sent
      sent.then(resolve, error => sent === newest && reject(error))
    }
    listenTo(first)
    timer = setInterval(() => {
      const next = repeats < MOST_REPEATS && isAwaited() && request()
      if (!next) return clearInterval(timer)
      repeats += 1
      listenTo(next)
    }, PATIENCE)
  }).finally(() => clearInterval(timer))
}
