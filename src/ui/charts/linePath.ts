/** `timestamp` is in milliseconds since the epoch. */
export interface ChartPoint {
  timestamp: number
  value: number
}

export interface ValueRange {
  min: number
  max: number
}

/** The earliest and the latest time of a chart. */
export type TimeSpan = readonly [from: number, to: number]

/** A position in the drawing, measured from its upper left corner. */
export interface Place {
  x: number
  y: number
}

interface Area {
  width: number
  height: number
  /** Free space above and below the line. */
  padding: { top: number; bottom: number }
}

export function getMaxAndMinDataPoints(points: readonly ChartPoint[]): ValueRange {
  const values = points.map(({ value }) => value)
  return { min: Math.min(...values), max: Math.max(...values) }
}

/** Position of a single point, as a share of the width: at the right edge. */
const SINGLE_POINT_X = 1

/**
 * Places the points across the width: by their times if there is a span, otherwise at equal distances. If all values
 * are equal, the points are in the middle of the height.
 */
export function placePoints(
  points: readonly ChartPoint[],
  { min, max }: ValueRange,
  { width, height, padding }: Area,
  [from, to]: TimeSpan = [0, 0],
): Place[] {
  const free = height - padding.top - padding.bottom
  const inSteps = (index: number) => (points.length > 1 ? index / (points.length - 1) : SINGLE_POINT_X)
  return points.map(({ value, timestamp }, index) => ({
    x: width * (to > from ? (timestamp - from) / (to - from) : inSteps(index)),
    y: padding.top + free * (max > min ? (max - value) / (max - min) : 0.5),
  }))
}

/**
 * A smooth SVG path through all places. Between two places it never rises above or falls below them, so that the chart
 * shows no value that never existed. A single place gives a horizontal line from the left edge to that place.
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

/** The SVG path around the area between the line and the bottom. */
export function areaPath(places: readonly Place[], height: number): string {
  const last = places.at(-1)
  if (!last) return ''
  return `${linePath(places)}V${height}H${places.length > 1 ? places[0]!.x : 0}Z`
}

/** Index of the place that is horizontally closest to the finger, or -1 if there are no places. */
export function nearestIndex(places: readonly Place[], x: number): number {
  'worklet'
  let nearest = -1
  let distance = Infinity
  for (let index = 0; index < places.length; index += 1) {
    const distanceToPlace = Math.abs(places[index]!.x - x)
    if (distanceToPlace < distance) {
      nearest = index
      distance = distanceToPlace
    }
  }
  return nearest
}

const rounded = (value: number) => Math.round(value * 100) / 100

/** The slope of the curve at each place: 0 at a high or low point, otherwise between the slopes on both sides. */
function slopesAt(places: readonly Place[]): number[] {
  const steps = places.slice(1).map((to, index) => {
    const from = places[index]!
    // Two values of the same time have the same x, and a division by 0 would follow.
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
