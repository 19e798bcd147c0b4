export interface Colour {
  /** Each from 0 to 255. */
  r: number
  g: number
  b: number
}

export interface ColourOptions {
  /** Looks at one pixel out of so many: 1 is the most exact. */
  quality: number
  ignoreWhite: boolean
}

/** Fails for a picture that cannot be read. */
export type DominantColor = (url: string, options: ColourOptions) => Promise<Colour>
