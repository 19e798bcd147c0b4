import { expect, test } from 'vitest'
import { changeSinceStart, extremesOf, periodLabel } from './priceHistory'

const pointsOf = (...values: number[]) => values.map((value, index) => ({ value, timestamp: index }))

test.each([
  ['no points', [], undefined, '0'],
  ['the placeholder data', [0, 0, 0], undefined, ''],
  ['to the last point', [100, 90, 103], undefined, '3.00'],
  ['to the touched point', [100, 90, 103], 1, '-10.00'],
  ['a touched price of 0', [100, 0, 103], 1, '3.00'],
  ['a fall too small for two decimals', [100_000, 99_999], undefined, '-0.00'],
])('change: %s', (_, values, touched, change) => {
  const points = pointsOf(...values)
  expect(changeSinceStart(points, touched === undefined ? undefined : points[touched])).toBe(change)
})

test('the earliest of equal prices is marked', () => {
  expect(extremesOf(pointsOf(2, 5, 1, 5, 1))).toEqual({ highest: 1, lowest: 2 })
})

test('a touched time is shown as precisely as its timeframe needs', () => {
  const year = new Date().getFullYear()
  const at = (time: string) => ({ value: 1, timestamp: new Date(time).getTime() })
  expect(periodLabel('1W')).toBe('Past week')
  expect(periodLabel('1W', { value: 0, timestamp: 0 })).toBe('Past week')
  expect(periodLabel('1D', at(`${year}-03-05T07:08`))).toBe('05 March, 07:08')
  expect(periodLabel('3M', at(`${year}-03-05T07:08`))).toBe('05 March')
  expect(periodLabel('MAX', at(`${year - 1}-03-05T07:08`))).toBe('05 March, ' + (year - 1))
})
