import { expect, test } from 'vitest'
import { limitLength } from './limitLength'

test.each([
  ['takes what fits', 'AB12CD34', '', 'AB12CD34'],
  ['cuts off the end of a longer text', 'AB12CD34EF', '', 'AB12CD34'],
  ['keeps its last character when it is full', 'AB1X2CD34', 'AB12CD34', 'AB12CD34'],
])('a field %s', (_, text, before, expected) => expect(limitLength(text, before, 8)).toBe(expected))
