/** Adds to a list that must not grow for ever: the oldest entries make room. */
export function pushBounded<Item>(list: Item[], item: Item, limit = 500): void {
  list.push(item)
  if (list.length > limit) list.splice(0, list.length - limit)
}
