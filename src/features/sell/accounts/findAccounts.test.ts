import { expect, test } from 'vitest'
import { findAccounts } from './findAccounts'

const account = { id: '1', fullName: 'Maria Silva', bicSwiftCode: 'SOGEDEFF', bankName: 'Rossio' }

test.each([
  ['DE75 5121 0800', 'de75 5121', true],
  ['DE75 5121 0800', 'DE755121', true],
  ['DE7551210800', 'DE75 5121', true],
  [undefined, 'DE75', false],
  [undefined, 'rossio', true],
])('an account with the IBAN %s, searched by "%s"', (iban, text, isFound) => {
  expect(findAccounts([{ ...account, iban }], text)).toHaveLength(isFound ? 1 : 0)
})
