import { FormProvider } from 'react-hook-form'
import { StyleSheet, View } from 'react-native'
import { navigate } from '@/services/navigation/navigate'
import { ROUTES } from '@/services/navigation/routes'
import { useRouteParams } from '@/services/navigation/useRouteParams'
import { keepCaret } from '@/ui/inputs/keepCaret'
import { TextInput } from '@/ui/inputs/TextInput'
import { useFormWithSchema } from '@/ui/inputs/useFormWithSchema'
import { namedBackButton } from '@/ui/layout/backButton'
import { PageLayout } from '@/ui/layout/PageLayout'
import { buttonIcon } from '@/ui/primitives/buttonIcon'
import { Icon } from '@/ui/primitives/Icon'
import { Text } from '@/ui/primitives/Text'
import { GoBack } from '@/ui/screens/GoBack'
import { calcDesignSize, colors, space } from '@/ui/tokens'
import { saleOf, type Sale } from '../sale'
import { SELL_FLOW_ENUM } from '../sellFlow'
import { bankDetailsSchema, ibanFieldLength, typedBic, typedIban } from './bankDetails'
import { CountryField, CountrySheet } from './CountryField'
import { ibanFormatOf } from './ibanFormats'
import type { NewAccountParams } from './newAccount'
import { useCountryChoice } from './useCountryChoice'
import { useLinkAccount } from './useLinkAccount'

/** A new bank account: the customer's own, or the first page of somebody else's. */
export function AddBankAccount() {
  const params = useRouteParams<'AddBankAccount'>()
  const sale = saleOf(params)
  return sale ? (
    <BankDetails
      sale={sale}
      isOwn={params.flow === SELL_FLOW_ENUM.CASH_OUT}
      setSelectedBank={params.setSelectedBank}
    />
  ) : (
    <GoBack />
  )
}

interface BankDetailsProps extends Pick<NewAccountParams, 'setSelectedBank'> {
  sale: Sale
  isOwn: boolean
}

function useBankDetails({ sale, isOwn, setSelectedBank }: BankDetailsProps) {
  const choice = useCountryChoice()
  const country = choice.selectedCountry
  const schema = bankDetailsSchema(country?.a2_code)
  const form = useFormWithSchema(schema, { defaultValues: schema.getDefault() })
  const { link, isLinking } = useLinkAccount(sale, setSelectedBank)

  const goOn = form.handleSubmit(({ iban, swift }) => {
    if (!country) return
    const bank = { countryId: country.id, iban, bicSwiftCode: swift }
    if (isOwn) link(bank)
    else navigate(ROUTES.AddRecipientName, { ...sale, ...bank, setSelectedBank })
  })
  return { choice, form, goOn: () => void goOn(), isLinking }
}

function BankDetails(props: BankDetailsProps) {
  const { choice, form, goOn, isLinking } = useBankDetails(props)
  const code = choice.selectedCountry?.a2_code
  const format = ibanFormatOf(code)
  return (
    <FormProvider {...form}>
      <PageLayout
        nonAnimatedHeaderTitle="Bank details"
        scrollEnabled
        leftButtonProps={namedBackButton}
        rightButtonProps={{
          text: props.isOwn ? 'Review' : "Recipient's name",
          rightIcon: buttonIcon('arrow-right'),
          isLoading: isLinking,
          onPress: goOn,
          testID: 'bank-details-primary-button',
        }}
      >
        <View style={styles.fields}>
          {props.isOwn && (
            <View style={styles.notice}>
              <Icon name="info" size={calcDesignSize(20)} color={colors['blue-50']} />
              <Text size={15} color={colors['grey-70']} style={styles.noticeText}>
                Make sure the account is in your name
              </Text>
            </View>
          )}
          <CountryField
            {...choice}
            name="bankCountry"
            label="Bank country"
            placeholder="Select country"
            style={styles.wide}
          />
          <TextInput
            name="iban"
            label="IBAN"
            placeholder={format?.IbanExample ?? 'PT627 ... 8298 4534'}
            autoCapitalize="characters"
            autoComplete="off"
            maxLength={ibanFieldLength(code)}
            onChange={keepCaret}
            onChangeText={text => form.setValue('iban', typedIban(text))}
          />
          <TextInput
            name="swift"
            label="BIC/SWIFT"
            placeholder={format ? `ABCD${format.Code}EFXXX` : 'ABCDEEEFXXX'}
            autoCapitalize="characters"
            autoComplete="off"
            onChange={keepCaret}
            onChangeText={text => form.setValue('swift', typedBic(text))}
          />
        </View>
        <CountrySheet {...choice} />
      </PageLayout>
    </FormProvider>
  )
}

const styles = StyleSheet.create({
  fields: { gap: calcDesignSize(12), marginTop: space('spacing_20') },
  wide: { width: '100%' },
  notice: { flexDirection: 'row', alignItems: 'center', gap: space('spacing_8') },
  noticeText: { flex: 1 },
})
