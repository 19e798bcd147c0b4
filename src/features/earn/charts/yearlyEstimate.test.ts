import { expect, test } from 'vitest'
import { yearlyEstimate } from './yearlyEstimate'

test.each([
  ['5', undefined, 1000, 1050],
  ['5', '', 1000, 1050],
  ['5', '0', 0, 0],
  ['4', '12.5', 12.5, 13],
  [undefined, '10', 10, 10],
  ['5', '-5', 1000, 1050],
  ['5', '-', 1000, 1050],
  ['5', '.', 1000, 1050],
])('at %s percent %j grows from %d to %d', (apy, amount, start, end) => {
  expect(yearlyEstimate(apy, amount)).toEqual({ start, end })
})
