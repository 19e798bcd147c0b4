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

test('uses a name that is not verified yet, and a placeholder without a name', () => {
  const stagedData = { fixedInfo: { firstName: 'Maria', lastName: 'Silva' } }
  expect(accountHolder({ stagedData })).toBe('Maria Silva')
  expect(accountHolder(null)).toBe('Personal details')
})
