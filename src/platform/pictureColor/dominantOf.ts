import type { Colour, ColourOptions } from './contract'

const OPAQUE = 125
const WHITE = 250

/**
 * Returns the average colour of the largest group of similar pixels. `pixels` contains four bytes for each pixel: red,
 * green, blue, alpha.
 */
export function dominantOf(pixels: ArrayLike<number>, { quality, ignoreWhite }: ColourOptions): Colour {
  const groups = new Map<number, { count: number; r: number; g: number; b: number }>()
  for (let at = 0; at < pixels.length; at += 4 * quality) {
    const [r = 0, g = 0, b = 0, alpha = 0] = [pixels[at], pixels[at + 1], pixels[at + 2], pixels[at + 3]]
    const isWhite = r > WHITE && g > WHITE && b > WHITE
    if (alpha < OPAQUE || (ignoreWhite && isWhite)) continue
    // Colours are similar if they are in the same one of eight ranges for each channel.
    const key = ((r >> 5) << 6) | ((g >> 5) << 3) | (b >> 5)
    const group = groups.get(key) ?? { count: 0, r: 0, g: 0, b: 0 }
    groups.set(key, { count: group.count + 1, r: group.r + r, g: group.g + g, b: group.b + b })
  }
  const [largest] = [...groups.values()].sort((one, other) => other.count - one.count)
  if (!largest) throw new Error('The picture shows no colour')
  const mean = (sum: number) => Math.round(sum / largest.count)
  return { r: mean(largest.r), g: mean(largest.g), b: mean(largest.b) }
}
