/** An address in two lines of half its length each, with the ends that people compare on their own. */
export function addressParts(address: string) {
  const half = Math.floor(address.length / 2)
  return {
    start: address.slice(0, 6),
    firstHalf: address.slice(6, half),
    secondHalf: address.slice(half, -4),
    end: address.slice(-4),
  }
}
