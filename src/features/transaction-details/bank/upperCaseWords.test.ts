import { expect, test } from 'vitest'
import { upperCaseWords } from './upperCaseWords'

test.each([
  ['José Ángel  Muñoz-Łukasz', 'JOSE ANGEL MUNOZ LUKASZ'],
  ['Sinéad O’Connor McDonald', 'SINEAD O CONNOR MC DONALD'],
  ['ŁUCJA SŁAWA Ltd.', 'LUCJA SLAWA LTD'],
  ['Андрей Στέφανος 山田', 'АНДРЕЙ ΣΤΈΦΑΝΟΣ 山田'],
  [' - ', ''],
  [undefined, ''],
])('%j is written as %j', (name, written) => {
  expect(upperCaseWords(name)).toBe(written)
})
