import type { BottomSheetModal } from '@gorhom/bottom-sheet'
import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { object, string } from 'yup'
import { device } from '@/platform/device'
import { showError } from '@/services/messageSheet/showError'
import { navigate } from '@/services/navigation/navigate'
import { ROUTES } from '@/services/navigation/routes'
import { useFormWithSchema } from '@/ui/inputs/useFormWithSchema'
import { useCountriedAndStatesApi, type CountryInfo } from '@/ui/pickers/countriesApi'
import { buttonIcon } from '@/ui/primitives/buttonIcon'
import { backButton } from '@/ui/layout/backButton'
import type { CollectedKycInfo } from '@/features/customer/identity/kycModel'

const schema = object({ countryOfBirth: string().required('Required') })

/**
 * The country to preselect. Most people were born in the country of their nationality, or live in the country where
 * they were born.
 */
const likelyCountry = (countries: CountryInfo[], nationality: string) =>
  countries.find(({ a3_code }) => a3_code === nationality) ??
  countries.find(({ a2_code }) => a2_code === device.regionCode())

export function useAddCountryOfBirth({ collectedKycInfo }: { collectedKycInfo: CollectedKycInfo }) {
  const methods = useFormWithSchema(schema, { defaultValues: { countryOfBirth: '' } })
  const bottomSheetModalRef = useRef<BottomSheetModal>(null)
  const { data: countries = [], isLoading: isCountryListLoading } = useCountriedAndStatesApi({
    onErrorHandler: showError,
  })
  const [picked, setSelectedCountryOfBirth] = useState<CountryInfo>()
  const selectedCountryOfBirth = picked ?? likelyCountry(countries, collectedKycInfo.nationality)

  const name = selectedCountryOfBirth?.country_name
  const fillIn = useEffectEvent(() => {
    if (name) methods.setValue('countryOfBirth', name, { shouldValidate: true })
  })
  useEffect(() => fillIn(), [name])

  const submit = methods.handleSubmit(({ countryOfBirth }) =>
    navigate(ROUTES.ADD_TIN, { collectedKycInfo: { ...collectedKycInfo, placeOfBirth: countryOfBirth } }),
  )

  return {
    headerTitle: 'Country of birth',
    leftButtonProps: backButton,
    rightButtonProps: {
      text: 'Tax number',
      rightIcon: buttonIcon('arrow-right'),
      onPress: () => void submit(),
    },
    methods,
    isCountryListLoading,
    selectedCountryOfBirth,
    setSelectedCountryOfBirth,
    bottomSheetModalRef,
  }
}
