import type { BottomSheetModal } from '@gorhom/bottom-sheet'
import { useRef, useState } from 'react'
import { device } from '@/platform/device'
import { useCountriedAndStatesApi, type CountryInfo } from '@/ui/pickers/countriesApi'

/**
 * The country of a bank or a person. The default is the device's country if it is in the EEA, Switzerland or the UK.
 */
export function useCountryChoice() {
  const bottomSheetModalRef = useRef<BottomSheetModal>(null)
  const [picked, setSelectedCountry] = useState<CountryInfo>()
  const { data: countries, isLoading } = useCountriedAndStatesApi({
    enableSupportedCountriesFilter: true,
  })
  const region = device.regionCode()
  const own = countries?.find(({ a2_code: code, is_eea_ch_uk: isNear }) => isNear && code === region)
  return {
    selectedCountry: picked ?? own,
    setSelectedCountry,
    isCountryListLoading: isLoading,
    bottomSheetModalRef,
  }
}

export type CountryChoice = ReturnType<typeof useCountryChoice>
