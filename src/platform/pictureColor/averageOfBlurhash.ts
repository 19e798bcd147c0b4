import type { Colour } from './contract'

const DIGITS = '0123456789ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz#$%*+,-.:;=?@[]^_{|}~'

/**
 * A blurhash is a short text that describes a blurred image. Its third to sixth characters encode the average colour.
 */
export function averageOfBlurhash(hash: string): Colour {
  const colour = Array.from(hash.slice(2, 6)).reduce(
    (sum, digit) => sum * DIGITS.length + DIGITS.indexOf(digit),
    0,
  )
  return { r: colour >> 16, g: (colour >> 8) & 255, b: colour & 255 }
}
