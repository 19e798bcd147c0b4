import { expect, test } from 'vitest'
import { isPinDueOnReturn, type Return } from './isPinDueOnReturn'

const back: Return = { leftAt: '1000', now: 16_001, isPinSkipped: false, isSignedIn: true }

test.each<[string, Partial<Return>, boolean]>([
  ['after more than 15 seconds', {}, true],
  ['after exactly 15 seconds', { now: 16_000 }, false],
  ['after the clock was set back', { leftAt: '90000' }, true],
  ['from the identity check or a wallet app', { now: 9e9, isPinSkipped: true }, false],
  ['before the sign-in', { isSignedIn: false }, false],
  ['without a stored time', { leftAt: undefined }, false],
  ['with a stored time that is not a number', { leftAt: 'soon' }, false],
])('a return %s', (_, change, expected) => {
  expect(isPinDueOnReturn({ ...back, ...change })).toBe(expected)
})
