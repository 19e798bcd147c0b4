/*
 * Checks the chart geometry on a small drawing area, from values to places to path text. Except in
 * the test of time spans, points sit at equal distances and their timestamps do not matter.
 */
import { expect, test } from 'vitest'
import { areaPath, linePath, nearestIndex, placePoints, getMaxAndMinDataPoints } from './linePath'

/**
 * Leaves a height of 40 for the line: the highest value lies at y 10, the lowest at 50, and equal
 * values at 10 + 40 * 0.5 = 30.
 */
const area = { width: 100, height: 60, padding: { top: 10, bottom: 10 } }
const pointsOf = (...values: number[]) => values.map((value, index) => ({ value, timestamp: index + 1 }))
const placesOf = (...values: number[]) =>
  placePoints(pointsOf(...values), getMaxAndMinDataPoints(pointsOf(...values)), area)

/** The numbers of an SVG path, in pairs of x and y. */
const pairsIn = (path: string) => {
  // Works for M and C commands only: H and V carry a single number, which would shift all later
  // pairs.
  const numbers = path.match(/-?[\d.]+/g)!.map(Number)
  return numbers.flatMap((x, index) => (index % 2 ? [] : [{ x, y: numbers[index + 1]! }]))
}

test.each([
  ['no point', [], '', ''],
  ['one point', [5], 'M0 30H100', 'M0 30H100V60H0Z'],
  [
    'equal points',
    [5, 5, 5],
    'M0 30C16.67 30 33.33 30 50 30C66.67 30 83.33 30 100 30',
    'M0 30C16.67 30 33.33 30 50 30C66.67 30 83.33 30 100 30V60H0Z',
  ],
  ['a fall', [9, 5], 'M0 10C33.33 23.33 66.67 36.67 100 50', 'M0 10C33.33 23.33 66.67 36.67 100 50V60H0Z'],
])('%s', (_, values, line, filled) => {
  expect(linePath(placesOf(...values))).toBe(line)
  expect(areaPath(placesOf(...values), area.height)).toBe(filled)
})

test('points are placed by their times if there is a span longer than 0', () => {
  const points = [10, 20, 20, 50].map((timestamp, value) => ({ value, timestamp }))
  const xOf = (span: [number, number]) =>
    placePoints(points, getMaxAndMinDataPoints(points), area, span).map(({ x }) => Math.round(x))
  // Time 20 lies at (20 - 10) / 40 of the width, so two points share x 25.
  expect(xOf([10, 50])).toEqual([0, 25, 25, 100])
  expect(xOf([10, 10])).toEqual([0, 33, 67, 100])
  expect(linePath(placePoints(points, getMaxAndMinDataPoints(points), area, [10, 50]))).not.toMatch(
    /NaN|Infinity/,
  )
})

test('the curve stays between its points, however steep it gets', () => {
  const places = placesOf(1, 1.1, 80, 80, 2, 3)
  const pairs = pairsIn(linePath(places))
  places.slice(1).forEach((to, index) => {
    const from = places[index]!
    // Pair 0 is the start, and each curve adds three pairs: two control points and its end. A
    // Bézier curve stays within the range of its control points, so it is enough to check these
    // two.
    const [leaving, arriving] = pairs.slice(1 + 3 * index)
    for (const { y } of [leaving!, arriving!]) {
      expect(y).toBeGreaterThanOrEqual(Math.min(from.y, to.y) - 0.01)
      expect(y).toBeLessThanOrEqual(Math.max(from.y, to.y) + 0.01)
    }
  })
})

test('a finger touches the closest point, also beyond the ends', () => {
  const places = placesOf(1, 2, 3)
  // The places are at x 0, 50 and 100, so the nearest index changes from 0 to 1 around 25.
  expect([-20, 24, 26, 500].map(x => nearestIndex(places, x))).toEqual([0, 0, 1, 2])
  expect(nearestIndex([], 5)).toBe(-1)
})
