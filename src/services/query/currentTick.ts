let tick: symbol | undefined

/**
 * Identifies the current tick of the event loop. Calls within one tick can share a request: a second request, sent at
 * practically the same time, would return nothing newer.
 */
export function currentTick(): symbol {
  if (!tick) {
    tick = Symbol()
    setTimeout(() => {
      tick = undefined
    })
  }
  return tick
}
