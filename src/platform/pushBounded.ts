/** Adds an item to a list. If the list then exceeds the limit, the oldest items are removed. */
export function pushBounded<Item>(list: Item[], item: Item, limit = 500): void {
  list.push(item)
  if (list.length > limit) list.splice(0, list.length - limit)
}
