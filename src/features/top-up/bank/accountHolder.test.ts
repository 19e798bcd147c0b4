import { expect, test } from 'vitest'
import { accountHolder } from './accountHolder'

test.each([
  ['anna maria', 'de la cruz-lopez', 'Anna Cruz-Lopez'],
  ['SEAN ', "o'brien ", "Sean O'Brien"],
  ['anna', '', 'Personal details'],
  [undefined, 'cruz', 'Personal details'],
])('the bank knows %s %s as %s', (firstName, lastName, holder) => {
  expect(accountHolder({ verifiedData: { info: { firstName, lastName } } })).toBe(holder)
})

test('a name that is not verified yet counts, and none at all is no name', () => {
  const stagedData = { fixedInfo: { firstName: 'Maria', lastName: 'Silva' } }
  expect(accountHolder({ stagedData })).toBe('Maria Silva')
  expect(accountHolder(null)).toBe('Personal details')
})
