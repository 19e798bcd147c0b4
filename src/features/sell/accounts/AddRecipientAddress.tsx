import { FormProvider } from 'react-hook-form'
import { StyleSheet, View } from 'react-native'
import { object, string } from 'yup'
import { useRouteParams } from '@/services/navigation/useRouteParams'
import { nextKey } from '@/ui/inputs/nextKey'
import { TextInput } from '@/ui/inputs/TextInput'
import { useFormWithSchema } from '@/ui/inputs/useFormWithSchema'
import { namedBackButton } from '@/ui/layout/backButton'
import { PageLayout } from '@/ui/layout/PageLayout'
import { buttonIcon } from '@/ui/primitives/buttonIcon'
import { GoBack } from '@/ui/screens/GoBack'
import { calcDesignSize, space } from '@/ui/tokens'
import { CountryField, CountrySheet } from './CountryField'
import { recipientOf, type Recipient } from './newAccount'
import { useCountryChoice } from './useCountryChoice'
import { useLinkAccount } from './useLinkAccount'

const field = string().trim().default('').required('Required')
const schema = object({
  street: field,
  city: field,
  state: field,
  postcode: field,
  recipientCountry: field,
})

/** Where the holder of the new bank account lives. With that the account is linked. */
export function AddRecipientAddress() {
  const { firstName, lastName, ...params } = useRouteParams<'AddRecipientAddress'>()
  const recipient = recipientOf(params)
  return recipient && firstName && lastName ? (
    <AddressForm {...recipient} firstName={firstName} lastName={lastName} />
  ) : (
    <GoBack />
  )
}

type AddressFormProps = Recipient & { firstName: string; lastName: string }

function useAddress({ sale, bank, setSelectedBank, firstName, lastName }: AddressFormProps) {
  const choice = useCountryChoice()
  const form = useFormWithSchema(schema, { defaultValues: schema.getDefault() })
  const { link, isLinking } = useLinkAccount(sale, setSelectedBank)
  const goOn = form.handleSubmit(({ postcode, city, street, state }) => {
    const countryId = choice.selectedCountry?.id
    if (!countryId) return
    link({ ...bank, firstName, lastName, address: { countryId, postcode, city, street, state } })
  })
  return { choice, form, goOn: () => void goOn(), isLinking }
}

const named = (name: string) => ({ label: name, placeholder: name })

function AddressForm(props: AddressFormProps) {
  const { choice, form, goOn, isLinking } = useAddress(props)

  const nextIs = (name: Parameters<typeof form.setFocus>[0]) => nextKey(() => form.setFocus(name))

  return (
    <FormProvider {...form}>
      <PageLayout
        nonAnimatedHeaderTitle="Recipient Address"
        scrollEnabled
        leftButtonProps={namedBackButton}
        rightButtonProps={{
          text: 'Review',
          rightIcon: buttonIcon('arrow-right'),
          isLoading: isLinking,
          onPress: goOn,
          testID: 'recipient-address-primary-button',
        }}
      >
        <View style={styles.fields}>
          <TextInput name="street" {...named('Street')} autoComplete="address-line1" {...nextIs('city')} />
          <View style={styles.pair}>
            <TextInput name="city" {...named('City')} customStyle={styles.half} {...nextIs('state')} />
            <TextInput name="state" {...named('State')} customStyle={styles.half} {...nextIs('postcode')} />
          </View>
          <View style={styles.pair}>
            <TextInput
              name="postcode"
              {...named('Postcode')}
              customStyle={styles.half}
              autoComplete="postal-code"
              enterKeyHint="done"
            />
            <CountryField {...choice} name="recipientCountry" {...named('Country')} style={styles.half} />
          </View>
        </View>
        <CountrySheet {...choice} />
      </PageLayout>
    </FormProvider>
  )
}

const styles = StyleSheet.create({
  fields: { gap: calcDesignSize(12), marginTop: space('spacing_20') },
  pair: { flexDirection: 'row', justifyContent: 'space-between' },
  half: { width: '49%' },
})
