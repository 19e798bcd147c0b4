import { expect, test } from 'vitest'
import { labelledBars, rateBars } from './rateBars'

const drawing = { width: 300, height: 100, narrowest: 20, widest: 32 }
const barsOf = (...rates: string[]) =>
  rateBars(
    rates.map(apy => ({ apy })),
    drawing,
  )

test('bars reach from edge to edge, and their height follows the rate', () => {
  expect(barsOf('5.0', '2.5', '4.0')).toEqual([
    { x: 0, width: 32, height: 100 },
    { x: 134, width: 32, height: 50 },
    { x: 268, width: 32, height: 80 },
  ])
  const many = barsOf(...Array<string>(12).fill('3.0'))
  expect(many[0]!.width).toBe(20)
  expect(many.at(-1)!.x + 20).toBeCloseTo(300)
})

test('handles a single bar and rates of 0', () => {
  expect(barsOf('4.0')).toEqual([{ x: 134, width: 32, height: 100 }])
  expect(barsOf('0.0', '0.0').map(({ height }) => height)).toEqual([0, 0])
})

test.each([
  [1, [0]],
  [2, [0, 1]],
  [3, [0, 1, 2]],
  [8, [0, 4, 7]],
])('of %i bars, those at %j are labelled with their month', (count, labelled) => {
  expect(labelledBars(count)).toEqual(labelled)
})
