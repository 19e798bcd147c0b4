import { expect, test } from 'vitest'
import { formatCardNumber } from './cardNumber'

test.each([
  ['5555', '5555'],
  ['55555', '5555 5'],
  ['5555 5555 5555 4444', '5555 5555 5555 4444'],
  ['55 5555\t55555544 44', '5555 5555 5555 4444'],
  [' 5555 5555 5555 4444 5', '5555 5555 5555 4444'],
  ['5555-5555-5555-4444', '5555 5555 5555 4444'],
  ['5555a55554', '5555a5555 4'],
])('%j shows as %j', (typed, shown) => {
  expect(formatCardNumber(typed)).toBe(shown)
})
