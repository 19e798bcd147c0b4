/*
 * Shows the form for a bank account: the bank's country, the IBAN and the BIC. The route's
 * parameters must hold a sale, otherwise the page goes back and the form's hook never runs. That
 * hook owns the form and the buttons, while the inputs find their values by name through
 * `FormProvider`. What is typed passes through `typedIban` or `typedBic` before it is stored.
 */
import { FormProvider } from 'react-hook-form'
import { StyleSheet, View } from 'react-native'
import { useRouteParams } from '@/services/navigation/useRouteParams'
import { keepCaret, keepCaretInGroups } from '@/ui/inputs/keepCaret'
import { TextInput } from '@/ui/inputs/TextInput'
import { PageLayout } from '@/ui/layout/PageLayout'
import { Icon } from '@/ui/primitives/Icon'
import { Text } from '@/ui/primitives/Text'
import { GoBack } from '@/ui/screens/GoBack'
import { calcDesignSize, colors, space } from '@/ui/tokens'
import { saleOf } from '../sale'
import { IBAN_FIELD_LENGTH, typedBic, typedIban } from './bankDetails'
import { CountryField, CountrySheet } from './CountryField'
import { useAddBankAccount } from './useAddBankAccount'

/** Adds a bank account: the customer's own, or with two more pages that of another person. */
export const AddBankAccount = () =>
  saleOf(useRouteParams<'AddBankAccount'>()) ? <BankDetails /> : <GoBack />

function BankDetails() {
  // `choice` goes to both the country field and the sheet, which ties the two together. `format`
  // can be missing, and the placeholders then fall back to general examples.
  const { methods, choice, format, isOwn, ...page } = useAddBankAccount()
  // The IBAN handlers read the stored value through `getValues` at the moment of typing, so they
  // do not depend on the last render. `typedIban` gets the new text together with the previous
  // value and the country's code. The BIC example is built around that code: "PT" gives
  // ABCDPTEFXXX.
  return (
    <FormProvider {...methods}>
      <PageLayout
        nonAnimatedHeaderTitle={page.headerTitle}
        scrollEnabled
        leftButtonProps={page.leftButtonProps}
        rightButtonProps={page.rightButtonProps}
      >
        <View style={styles.fields}>
          {isOwn && (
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
            maxLength={IBAN_FIELD_LENGTH}
            onChange={keepCaretInGroups(() => methods.getValues('iban'))}
            onChangeText={text =>
              methods.setValue('iban', typedIban(text, methods.getValues('iban'), format?.Code))
            }
          />
          <TextInput
            name="swift"
            label="BIC/SWIFT"
            placeholder={format ? `ABCD${format.Code}EFXXX` : 'ABCDEEEFXXX'}
            autoCapitalize="characters"
            autoComplete="off"
            onChange={keepCaret}
            onChangeText={text => methods.setValue('swift', typedBic(text))}
          />
        </View>
        <CountrySheet {...choice} />
      </PageLayout>
    </FormProvider>
  )
}

/**
 * `flex: 1` lets the notice wrap beside its icon instead of running past the edge.
 */
const styles = StyleSheet.create({
  fields: { gap: calcDesignSize(12), marginTop: space('spacing_20') },
  wide: { width: '100%' },
  notice: { flexDirection: 'row', alignItems: 'center', gap: space('spacing_8') },
  noticeText: { flex: 1 },
})
