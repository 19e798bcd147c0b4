import type { BottomSheetModal } from '@gorhom/bottom-sheet'
import { useRef, useState } from 'react'
import { object, string } from 'yup'
import { device } from '@/platform/device'
import { keyboard } from '@/platform/keyboard'
import { showError } from '@/services/messageSheet/showError'
import { goBack } from '@/services/navigation/navigate'
import { ROUTES } from '@/services/navigation/routes'
import { useScreenNavigation } from '@/services/navigation/useScreenNavigation'
import { useFormWithSchema } from '@/ui/inputs/useFormWithSchema'
import { useCountriedAndStatesApi, type CountryInfo } from '@/ui/pickers/countriesApi'
import { useRegisterPhoneApi } from '../authApi'
import { useRecaptcha } from '../recaptcha/useRecaptcha'
import { useFlowParams } from '../useFlowParams'
import { hasCountryCode, hasDigits, toPhoneNumber } from './phoneNumber'

const schema = object({
  phoneNumber: string().default('').test('digits', 'Required', hasDigits),
})

export function useEnterPhone() {
  const { email = '', flow } = useFlowParams<'EnterPhone'>()
  const form = useFormWithSchema(schema, { defaultValues: { phoneNumber: '' } })
  const navigation = useScreenNavigation()
  const countrySheet = useRef<BottomSheetModal>(null)
  const [selectedCountry, setSelectedCountry] = useState<CountryInfo>()

  const {
    data: countries,
    isLoading: isCountryListLoading,
    refetch,
  } = useCountriedAndStatesApi({
    onSuccessHandler: list => {
      // The list is refetched whenever the app returns from the background. Keep the country that the customer has
      // chosen.
      const region = device.regionCode()
      setSelectedCountry(chosen => chosen ?? list.find(({ a2_code }) => a2_code === region))
    },
    onErrorHandler: showError,
  })

  function openCountries() {
    keyboard.dismiss()
    if (!countries) void refetch({ joinsInFlight: true })
    countrySheet.current?.present()
  }

  const typedNumber = form.watch('phoneNumber')
  const phone = toPhoneNumber(typedNumber, selectedCountry?.country_phone_code)
  const isCountryNeeded = !hasCountryCode(typedNumber)
  const isCountryMissing = isCountryNeeded && !selectedCountry

  const { registerPhone, isLoading: isRegistering } = useRegisterPhoneApi({
    onSuccessHandler: () => navigation.navigate(ROUTES.VerifyPhone, { phone, email, flow }),
    onErrorHandler: error => {
      reset()
      showError(error)
    },
  })
  const { check, startRecaptcha, reset, isLoading } = useRecaptcha({
    action: 'phoneRegister',
    onToken: recaptchaToken => registerPhone({ email, phone, recaptchaToken }),
  })

  // The buttons above the keyboard and the enter key submit even while the page's button is loading.
  const confirm = () =>
    void form.handleSubmit(() => {
      if (isCountryMissing) openCountries()
      else if (!isLoading) startRecaptcha()
    })()

  return {
    headerTitle: 'Phone number',
    headerSubtitle: 'It helps with securing your account and makes finding friends on Zorvi easy',
    leftButtonProps: { text: 'Back', onPress: goBack },
    rightButtonProps: {
      text: 'Confirm',
      onPress: confirm,
      isLoading: isLoading || isRegistering,
    },
    form,
    countrySheet,
    openCountries,
    isCountryNeeded,
    selectedCountry,
    setSelectedCountry,
    isCountryListLoading,
    check,
  }
}
