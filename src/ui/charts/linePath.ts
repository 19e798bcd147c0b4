/** A value at a time, in milliseconds since the epoch. */
export interface ChartPoint {
  timestamp: number
  value: number
}

export interface ValueRange {
  min: number
  max: number
}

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

export function rangeOf(points: readonly ChartPoint[]): ValueRange {
  const values = points.map(({ value }) => value)
  return { min: Math.min(...values), max: Math.max(...values) }
}

/** Spreads the points over the width in their order. In a range without height they lie in the middle. */
export function placePoints(
  points: readonly ChartPoint[],
  { min, max }: ValueRange,
  { width, height, padding }: Area,
): Place[] {
  const free = height - padding.top - padding.bottom
  return points.map(({ value }, index) => ({
    // A single point is the latest one.
    x: points.length > 1 ? (width * index) / (points.length - 1) : width,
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
    return (to.y - from.y) / (to.x - from.x)
  })
  return places.map((_, index) => {
    const before = steps[index - 1] ?? steps[index]!
    const after = steps[index] ?? before
    if (before * after <= 0) return 0
    const gentler = Math.min(Math.abs(before), Math.abs(after))
    return Math.sign(before) * Math.min(Math.abs(before + after) / 2, 2 * gentler)
  })
}
