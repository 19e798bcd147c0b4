import { expect, test } from 'vitest'
import { CountryCodes } from '@/ui/format/countryNames'
import { shippingAddressOf } from './deliveryAddress'
import { eeaCountries, isEEACountry } from './eeaCountries'

test('recognises a country by either of its codes', () => {
  const known = CountryCodes.filter(({ cca2 }) => isEEACountry(cca2)).map(({ cca3 }) => cca3)
  expect(known.toSorted()).toEqual([...eeaCountries].toSorted())
  expect(['deu', 'De', 'GB', 'GBR', '', undefined, 49].map(isEEACountry)).toEqual([
    true,
    true,
    false,
    false,
    false,
    false,
    false,
  ])
})

test('the order contains the code of the country, however its name is spelled', () => {
  const address = { street: 'Rua Augusta 12', city: 'Lisboa', state: 'Lisboa', postcode: '1100-048' }
  expect(shippingAddressOf({ ...address, country: 'Portugal', countryCode: 'PRT' })).toEqual({
    ...address,
    country: 'PRT',
  })
  expect(shippingAddressOf({ ...address, country: 'Czech Republic', countryCode: 'CZE' }).country).toBe('CZE')
})
