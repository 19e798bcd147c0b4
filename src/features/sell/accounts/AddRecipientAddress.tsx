/*
 * Collects the street, city, state, postcode and country of the person who holds the account. The
 * route must carry the recipient's data from the earlier pages, otherwise the page goes back. As
 * with the bank details, a hook owns the form and the buttons, and the fields connect to it by
 * name.
 */
import { FormProvider } from 'react-hook-form'
import { StyleSheet, View } from 'react-native'
import { useRouteParams } from '@/services/navigation/useRouteParams'
import { TextInput } from '@/ui/inputs/TextInput'
import { PageLayout } from '@/ui/layout/PageLayout'
import { GoBack } from '@/ui/screens/GoBack'
import { calcDesignSize, space } from '@/ui/tokens'
import { CountryField, CountrySheet } from './CountryField'
import { recipientOf } from './newAccount'
import { useAddRecipientAddress } from './useAddRecipientAddress'

/** The address of the account's holder. This is the last page: it links the new bank account. */
export function AddRecipientAddress() {
  const { firstName, lastName, ...params } = useRouteParams<'AddRecipientAddress'>()
  // The names are checked apart from the other parameters, and an empty name counts as missing.
  // `AddressForm` is a component of its own so that its hook runs only after this check.
  return recipientOf(params) && firstName && lastName ? <AddressForm /> : <GoBack />
}

function AddressForm() {
  const { methods, choice, ...page } = useAddRecipientAddress()

  // `nextField` sets the path of the keyboard: street, city, state, postcode. It ends there with
  // "done", because the country is chosen in the sheet and not typed. The sheet and the country
  // field share `choice`.
  return (
    <FormProvider {...methods}>
      <PageLayout
        nonAnimatedHeaderTitle={page.headerTitle}
        scrollEnabled
        leftButtonProps={page.leftButtonProps}
        rightButtonProps={page.rightButtonProps}
      >
        <View style={styles.fields}>
          <TextInput name="street" label="Street" autoComplete="address-line1" nextField="city" />
          <View style={styles.pair}>
            <TextInput name="city" label="City" customStyle={styles.half} nextField="state" />
            <TextInput name="state" label="State" customStyle={styles.half} nextField="postcode" />
          </View>
          <View style={styles.pair}>
            <TextInput
              name="postcode"
              label="Postcode"
              customStyle={styles.half}
              autoComplete="postal-code"
              enterKeyHint="done"
            />
            <CountryField {...choice} name="recipientCountry" label="Country" style={styles.half} />
          </View>
        </View>
        <CountrySheet {...choice} />
      </PageLayout>
    </FormProvider>
  )
}

/**
 * Two halves of 49% leave 2% of the row, which `space-between` turns into the gap.
 */
const styles = StyleSheet.create({
  fields: { gap: calcDesignSize(12), marginTop: space('spacing_20') },
  pair: { flexDirection: 'row', justifyContent: 'space-between' },
  half: { width: '49%' },
})
