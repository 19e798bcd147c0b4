/** A value at a time, in milliseconds since the epoch. */
export interface ChartPoint {
  timestamp: number
  value: number
}

export interface ValueRange {
  min: number
  max: number
}

/** The earliest and the latest time that a chart shows. */
export type TimeSpan = readonly [from: number, to: number]

/** Within the drawing, from its upper left corner. */
export interface Place {
  x: number
  y: number
}

interface Area {
  width: number
  height: number
  /** Left free above and below the line. */
  padding: { top: number; bottom: number }
}

export function getMaxAndMinDataPoints(points: readonly ChartPoint[]): ValueRange {
  const values = points.map(({ value }) => value)
  return { min: Math.min(...values), max: Math.max(...values) }
}

/** As a share of the width: where a single point lies. */
const LATEST = 1

/**
 * Spreads the points over the width: by their times within the span, without one in equal steps. In a range without
 * height they lie in the middle.
 */
export function placePoints(
  points: readonly ChartPoint[],
  { min, max }: ValueRange,
  { width, height, padding }: Area,
  [from, to]: TimeSpan = [0, 0],
): Place[] {
  const free = height - padding.top - padding.bottom
  const inSteps = (index: number) => (points.length > 1 ? index / (points.length - 1) : LATEST)
  return points.map(({ value, timestamp }, index) => ({
    x: width * (to > from ? (timestamp - from) / (to - from) : inSteps(index)),
    y: padding.top + free * (max > min ? (max - value) / (max - min) : 0.5),
  }))
}

/**
 * A curve through all places that never rises above or falls below its neighbours, so that it shows no value that
 * there was not. A single place is a level line up to it.
 */
export function linePath(places: readonly Place[]): string {
  const [first, ...others] = places
  if (!first) return ''
  if (others.length === 0) return `M0 ${first.y}H${first.x}`
  const slopes = slopesAt(places)
  const curves = others.map((to, index) => {
    const from = places[index]!
    const third = (to.x - from.x) / 3
    const leaving = [from.x + third, from.y + slopes[index]! * third]
    const arriving = [to.x - third, to.y - slopes[index + 1]! * third]
    return `C${[...leaving, ...arriving, to.x, to.y].map(rounded).join(' ')}`
  })
  return `M${rounded(first.x)} ${rounded(first.y)}${curves.join('')}`
}

/** What lies between the line and the bottom. */
export function areaPath(places: readonly Place[], height: number): string {
  const last = places.at(-1)
  if (!last) return ''
  return `${linePath(places)}V${height}H${places.length > 1 ? places[0]!.x : 0}Z`
}

/** The point next to a finger, counted along the width. */
export function nearestIndex(places: readonly Place[], x: number): number {
  'worklet'
  let nearest = -1
  let distance = Infinity
  for (let index = 0; index < places.length; index += 1) {
    const away = Math.abs(places[index]!.x - x)
    if (away < distance) {
      nearest = index
      distance = away
    }
  }
  return nearest
}

const rounded = (value: number) => Math.round(value * 100) / 100

/** Level at every turn, elsewhere between the steepness of both sides. */
function slopesAt(places: readonly Place[]): number[] {
  const steps = places.slice(1).map((to, index) => {
    const from = places[index]!
    // Two values of the same moment stand one above the other.
    return to.x > from.x ? (to.y - from.y) / (to.x - from.x) : 0
  })
  return places.map((_, index) => {
    const before = steps[index - 1] ?? steps[index]!
    const after = steps[index] ?? before
    if (before * after <= 0) return 0
    const gentler = Math.min(Math.abs(before), Math.abs(after))
    return Math.sign(before) * Math.min(Math.abs(before + after) / 2, 2 * gentler)
  })
}
