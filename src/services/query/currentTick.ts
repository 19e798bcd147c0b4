let turn: symbol | undefined

/**
 * Names the running turn of the event loop. Nothing can be heard of a server between two calls of one turn, so a
 * request sent in it is as new as the next one would be.
 */
export function currentTick(): symbol {
  if (!turn) {
    turn = Symbol()
    setTimeout(() => {
      turn = undefined
    })
  }
  return turn
}
