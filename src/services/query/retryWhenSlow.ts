/** In milliseconds. The time until the request is sent again. */
const RETRY_AFTER = 5000
/** Few, because a browser allows only some open requests at a time, and the old ones stay open. */
const MAX_RETRIES = 2

/**
 * Sends a slow request again: after five seconds without a response, and once more after ten, as long as
 * `isStillNeeded` returns true. Use it for data that the user waits for, such as a price.
 *
 * The first response counts, even one to an older request, so that a slow network delivers one too. An error counts
 * only if it comes from the newest request. Returns undefined if `request` does.
 */
export function retryWhenSlow<Data>(request: () => Promise<Data> | undefined, isStillNeeded: () => boolean) {
  const first = request()
  if (!first) return undefined
  let timer: ReturnType<typeof setInterval>
  return new Promise<Data>((resolve, reject) => {
    let newest: Promise<Data>
    let retries = 0
    function listenTo(sent: Promise<Data>) {
      newest = sent
      sent.then(resolve, error => sent === newest && reject(error))
    }
    listenTo(first)
    timer = setInterval(() => {
      const next = retries < MAX_RETRIES && isStillNeeded() && request()
      if (!next) return clearInterval(timer)
      retries += 1
      listenTo(next)
    }, RETRY_AFTER)
  }).finally(() => clearInterval(timer))
}
