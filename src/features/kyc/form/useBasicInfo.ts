import type { BottomSheetModal } from '@gorhom/bottom-sheet'
import { useEffect, useRef, useState } from 'react'
import { object, string } from 'yup'
import { device } from '@/platform/device'
import { showError } from '@/services/messageSheet/showError'
import { navigate } from '@/services/navigation/navigate'
import { ROUTES } from '@/services/navigation/routes'
import { useScreenNavigation } from '@/services/navigation/useScreenNavigation'
import { useFormWithSchema } from '@/ui/inputs/useFormWithSchema'
import { useCountriedAndStatesApi, type CountryInfo } from '@/ui/pickers/countriesApi'
import { buttonIcon } from '@/ui/primitives/buttonIcon'
import { backButton } from '@/ui/layout/backButton'
import { redirectOnEarlyDecision } from '../check/redirectOnEarlyDecision'
import { useCreateKycApi } from '@/features/customer/identity/kycApi'
import { KYC_FLOW_ENUMS, type UserKycInfo } from '@/features/customer/identity/kycModel'
import { useKycStore } from '@/features/customer/identity/kycStore'
import {
  applicantOf,
  startIdentityCheck,
  toWaitingPage,
  useIsCheckOpening,
} from '../check/startIdentityCheck'
import { useWithKycRecord } from './useWithKycRecord'

const required = string().trim().default('').required('Required')

const schema = object({
  firstName: required,
  lastName: required,
  dob: required,
  nationality: required,
  street: required,
  city: required,
  state: required,
  postCode: required,
  country: required,
})

const pickedFields = ['country', 'nationality'] as const

/** A country code has three letters. A longer text is the name of a country that was not picked from the list. */
const isCode = (text: string) => text.length <= 3

const checkIdentity = (kyc: UserKycInfo) =>
  void startIdentityCheck(applicantOf(kyc), { onSubmitted: toWaitingPage })

export function useBasicInfo({ flow }: { flow: KYC_FLOW_ENUMS }) {
  const form = useFormWithSchema(schema, { defaultValues: schema.getDefault() })
  const dateSheet = useRef<BottomSheetModal>(null)
  const countrySheet = useRef<BottomSheetModal>(null)
  const nationalitySheet = useRef<BottomSheetModal>(null)
  const [countryAndStatecc3, setCountryAndStatecc3] = useState({ country: '', nationality: '' })
  const { isLoadingKyc, withKycRecord } = useWithKycRecord()
  const isForCard = flow === KYC_FLOW_ENUMS.WEB3_CARD

  // Shows an error if the countries fail to load, because the pickers show none.
  useCountriedAndStatesApi({ onErrorHandler: showError })

  const navigation = useScreenNavigation()
  const isCheckOpening = useIsCheckOpening()
  const { createKyc, isLoading } = useCreateKycApi({
    onSuccessHandler(kyc) {
      useKycStore.getState().setUserKycInfo(kyc)
      navigation.run(() => {
        if (!redirectOnEarlyDecision(kyc)) checkIdentity(kyc)
      })
    },
    onErrorHandler: showError,
  })

  const submit = form.handleSubmit(values => {
    const country = countryAndStatecc3.country || values.country
    const nationality = countryAndStatecc3.nationality || values.nationality
    const collectedKycInfo = { ...values, country, nationality }

    const unpicked = pickedFields.filter(field => !isCode(collectedKycInfo[field]))
    for (const field of unpicked) {
      form.setValue(field, '')
      form.setError(field, { message: 'Required' })
    }
    if (unpicked.length > 0) return

    if (isForCard) return navigate(ROUTES.ADD_COUNTRY_OF_BIRTH, { collectedKycInfo })
    withKycRecord(kyc => (kyc?.user?.id ? checkIdentity(kyc) : createKyc(collectedKycInfo)))
  })

  const pick = (field: (typeof pickedFields)[number]) => (country: CountryInfo) => {
    form.setValue(field, country.country_name, { shouldValidate: true })
    setCountryAndStatecc3(codes => ({ ...codes, [field]: country.a3_code }))
  }

  return {
    headerTitle: 'Let’s get to know you',
    leftButtonProps: backButton,
    rightButtonProps: {
      text: isForCard ? 'Country of birth' : 'Confirm',
      rightIcon: buttonIcon(isForCard ? 'arrow-right' : 'check'),
      isLoading: isLoadingKyc || isLoading || isCheckOpening,
      onPress: () => void submit(),
    },
    form,
    dateSheet,
    setDateOfBirth: (date: string) => form.setValue('dob', date, { shouldValidate: true }),
    countrySheet,
    nationalitySheet,
    countryAndStatecc3,
    pickCountry: pick('country'),
    pickNationality: pick('nationality'),
    isFoldable: useIsFoldable(),
  }
}

function useIsFoldable() {
  const [isFoldable, setIsFoldable] = useState(false)
  useEffect(() => {
    device.isFoldable().then(setIsFoldable, () => {})
  }, [])
  return isFoldable
}
