import { act, renderHook } from '@testing-library/react'
import { expect, test, vi } from 'vitest'
import { device } from '@/platform/device'
import { queryWrapper } from '@/services/query/queryWrapper.fixture'
import type { CountryInfo } from '@/ui/pickers/countriesApi'
import { useEnterPhone } from './useEnterPhone'

let respond: (countries: Partial<CountryInfo>[]) => void
vi.mock('@/ui/pickers/countriesApi', () => ({
  useCountriedAndStatesApi({ onSuccessHandler }: { onSuccessHandler: typeof respond }) {
    respond = onSuccessHandler
    return {}
  },
}))
vi.mock('../recaptcha/useRecaptcha', () => ({ useRecaptcha: () => ({}) }))

test('the country of the device is the default, and never replaces the chosen one', () => {
  vi.spyOn(device, 'regionCode').mockReturnValue('PT')
  const countries = [{ a2_code: 'AT' }, { a2_code: 'PT' }]
  const { result } = renderHook(() => useEnterPhone({ email: 'ana@example.com' }), {
    wrapper: queryWrapper(),
  })
  act(() => respond(countries))
  expect(result.current.selectedCountry).toBe(countries[1])

  act(() => result.current.setSelectedCountry(countries[0] as CountryInfo))
  act(() => respond(countries))
  expect(result.current.selectedCountry).toBe(countries[0])
})

test('a number with its own country code needs no country', () => {
  const { result } = renderHook(() => useEnterPhone({ email: 'ana@example.com' }), {
    wrapper: queryWrapper(),
  })
  const isDisabled = (phoneNumber: string) => {
    act(() => result.current.form.setValue('phoneNumber', phoneNumber))
    return result.current.rightButtonProps.disabled
  }
  expect(['912', '+351 912', '00351 912'].map(isDisabled)).toEqual([true, false, false])
})
