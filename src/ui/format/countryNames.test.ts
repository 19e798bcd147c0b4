/*
 * Checks the lookups between country names and three-letter codes, and that the exported list has
 * no duplicates.
 */
import { expect, it } from 'vitest'
import { CountryCodes, getCountryAlpha3, getCountryName } from './countryNames'

it('turns codes into names and back, with the exact spelling', () => {
  // Case matters: 'deu' finds nothing.
  const names = ['DEU', 'XKX', 'CUW', 'deu', undefined].map(getCountryName)
  expect(names).toEqual(['Germany', 'Kosovo', 'Curaçao', undefined, undefined])

  // A trailing space or a missing cedilla is enough to find no code.
  const codes = ['Germany', 'Kosovo', 'Curaçao', 'Germany ', 'Curacao', 'Czech Republic'].map(
    getCountryAlpha3,
  )
  expect(codes).toEqual(['DEU', 'XKX', 'CUW', undefined, undefined, undefined])
})

it('names every country once', () => {
  expect(CountryCodes).toHaveLength(250)
  for (const column of ['name', 'cca2', 'cca3'] as const) {
    // A duplicate would make the set smaller than the list.
    expect(new Set(CountryCodes.map(row => row[column])).size).toBe(250)
  }
})
