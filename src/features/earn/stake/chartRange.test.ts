import { expect, test } from 'vitest'
import { chartRange } from './chartRange'

test.each([
  [[100, 102], 97, 105],
  [[97.5, 102.5], 0, 102.5],
  [[10, 30, 50], 0, 50],
  [[900, 999], 0, 999],
  [[500, 1000], 250, 1000],
  [[1000, 2000], 500, 2000],
  [[0, 0], 0, 1],
  [[], 0, 1],
  [[7], 7, 7],
])('values of %j are shown from %d to %d', (values, min, max) => {
  expect(chartRange(values.map((value, timestamp) => ({ value, timestamp })))).toEqual({ min, max })
})
