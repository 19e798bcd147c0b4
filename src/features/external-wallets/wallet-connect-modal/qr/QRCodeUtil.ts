import { encodeQR } from 'qr'
import { DarkTheme, LightTheme, type ThemeMode } from '../kit/theme'

/** The shapes that make up the code. Their coordinates start at the top left. */
export type QrShape =
  | { kind: 'square'; x: number; y: number; side: number; radius: number; color: string }
  | { kind: 'dot'; cx: number; cy: number; radius: number; color: string }
  | { kind: 'bar'; x: number; y1: number; y2: number; width: number; color: string }

/** The width, in modules, of the three corner squares by which a camera finds the code. */
const FINDER = 7

/** Keeps the dots away from the logo in the middle. */
const LOGO_MARGIN = 25

/**
 * The rows of the code, with true for each dark module. The encoder always adds a margin, which is cut off here because
 * the card around the code has its own.
 */
export const modulesOf = (text: string): boolean[][] =>
  encodeQR(text, 'raw', { ecc: 'quartile', border: 1 })
    .slice(1, -1)
    .map(row => row.slice(1, -1))

interface Colors {
  dot: string
  edge: string
}

/** One corner of the code: three squares inside each other. */
const finder = (x: number, y: number, cell: number, { dot, edge }: Colors): QrShape[] =>
  [0, 1, 2].map(ring => {
    const side = (FINDER - 2 * ring) * cell
    return {
      kind: 'square',
      x: x + ring * cell,
      y: y + ring * cell,
      side,
      radius: 0.32 * side,
      color: ring === 1 ? edge : dot,
    }
  })

/** Whether a module can be drawn: not in a corner, and not under the logo. */
function isFree(row: number, column: number, count: number, cleared: number): boolean {
  const [low, high] = [count / 2 - cleared / 2, count / 2 + cleared / 2 - 1]
  const isUnderMark = [row, column].every(place => place > low && place < high)
  const last = count - FINDER - 1
  const isInFinder = (row < FINDER && (column < FINDER || column > last)) || (column < FINDER && row > last)
  return !isUnderMark && !isInFinder
}

/** Groups the neighbours in a sorted list: [1, 2, 5] gives [[1, 2], [5]]. */
function runsOf(places: number[]): number[][] {
  const runs: number[][] = []
  for (const place of places) {
    const run = runs.at(-1)
    if (run?.at(-1) === place - 1) run.push(place)
    else runs.push([place])
  }
  return runs
}

export const QRCodeUtil = {
  /** Returns the shapes of a QR code. It is `size` wide and leaves space for a logo of `logoSize` in the middle. */
  generate(text: string, size: number, logoSize: number, theme: ThemeMode): QrShape[] {
    const [dark, light] = [DarkTheme.background1, LightTheme.background1]
    const colors = theme === 'light' ? { dot: dark, edge: light } : { dot: light, edge: dark }
    const modules = modulesOf(text)
    const count = modules.length
    const cell = size / count
    const cleared = Math.floor((logoSize + LOGO_MARGIN) / cell)
    const far = (count - FINDER) * cell
    const centre = (place: number) => (place + 0.5) * cell

    // The rows run along the x axis, so the code is mirrored. Every QR reader can read that.
    const runs = modules.flatMap((cells, row) => {
      const places = cells.flatMap((isDark, column) =>
        isDark && isFree(row, column, count, cleared) ? [column] : [],
      )
      return runsOf(places).map(run => ({ row, from: run[0]!, to: run.at(-1)! }))
    })
    const dots = runs.filter(({ from, to }) => from === to)
    const bars = runs.filter(({ from, to }) => from !== to)

    return [
      ...finder(0, 0, cell, colors),
      ...finder(far, 0, cell, colors),
      ...finder(0, far, cell, colors),
      ...dots.map(({ row, from }): QrShape => ({
        kind: 'dot',
        cx: centre(row),
        cy: centre(from),
        radius: cell / 2.5,
        color: colors.dot,
      })),
      ...bars.map(({ row, from, to }): QrShape => ({
        kind: 'bar',
        x: centre(row),
        y1: centre(from),
        y2: centre(to),
        width: cell / 1.25,
        color: colors.dot,
      })),
    ]
  },
}
