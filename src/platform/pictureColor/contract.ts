export interface Colour {
  /** Red, green and blue are each from 0 to 255. */
  r: number
  g: number
  b: number
}

export interface ColourOptions {
  /** Reads only one of this many pixels: 1 is the most exact. */
  quality: number
  ignoreWhite: boolean
}

/** Rejects if the image cannot be read. */
export type DominantColor = (url: string, options: ColourOptions) => Promise<Colour>
