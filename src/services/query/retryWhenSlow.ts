/** In milliseconds. The time until the request is sent again. */
const PATIENCE = 5000
/** Few, because a browser allows only some open requests at a time, and the old ones stay open. */
const MOST_REPEATS = 2

/**
 * Sends a slow request again: after five seconds without a response, and once more after ten, as long as `isAwaited`
 * returns true. Use it for data that the user waits for, such as a price.
 *
 * The first response counts, even one to an older request, so that a slow network delivers one too. An error counts
 * only if it comes from the newest request. Returns undefined if `request` does.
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
