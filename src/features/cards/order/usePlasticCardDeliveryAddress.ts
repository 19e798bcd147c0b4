import type { BottomSheetModal } from '@gorhom/bottom-sheet'
import { useRef, useState } from 'react'
import { object, string } from 'yup'
import { showError } from '@/services/messageSheet/showError'
import { navigate } from '@/services/navigation/navigate'
import { ROUTES } from '@/services/navigation/routes'
import { useRouteParams } from '@/services/navigation/useRouteParams'
import { useFormWithSchema } from '@/ui/inputs/useFormWithSchema'
import { useCountriedAndStatesApi, type CountryInfo } from '@/ui/pickers/countriesApi'
import { errorAlert } from '@/ui/toasts/toasts'
import { isEEACountry } from './eeaCountries'

const required = string().default('').required('Required')

const schema = object({
  street: required,
  houseNumber: string().default(''),
  city: required,
  state: required,
  postcode: required,
  country: required,
})

export function usePlasticCardDeliveryAddress() {
  const { cardInfo } = useRouteParams<'PLASTIC_CARD_DELIVERY_ADDRESS'>()
  const form = useFormWithSchema(schema, { defaultValues: schema.getDefault() })
  const countrySheet = useRef<BottomSheetModal>(null)
  const [countryCode, setCountryCode] = useState<string>()

  // The country picker shows no message if the countries fail to load, so this screen does.
  useCountriedAndStatesApi({ onErrorHandler: showError })

  const onSubmit = form.handleSubmit(({ houseNumber, ...address }) => {
    const street = [address.street, houseNumber.trim()].filter(Boolean).join(' ')
    const deliveryDetails = { ...address, street, countryCode }
    navigate(ROUTES.PLASTIC_CARD_REVIEW_ORDER, { cardInfo, deliveryDetails })
  })

  function pickCountry({ country_name: name, a3_code: code }: CountryInfo) {
    if (!isEEACountry(code)) {
      errorAlert('Only EEA countries are supported')
      return
    }
    setCountryCode(code)
    form.setValue('country', name, { shouldValidate: true })
  }

  return { form, onSubmit: () => void onSubmit(), countrySheet, pickCountry }
}
