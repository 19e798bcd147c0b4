/**
 * Splits an address into two lines of equal length. The first 6 and the last 4 characters are separate, because people
 * compare them.
 */
export function addressParts(address: string) {
  const half = Math.floor(address.length / 2)
  return {
    start: address.slice(0, 6),
    firstHalf: address.slice(6, half),
    secondHalf: address.slice(half, -4),
    end: address.slice(-4),
  }
}
