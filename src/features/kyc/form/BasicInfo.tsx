import { FormProvider } from 'react-hook-form'
import { StyleSheet, View } from 'react-native'
import { TextInput } from '@/ui/inputs/TextInput'
import { PageLayout } from '@/ui/layout/PageLayout'
import { CountriesAndStates } from '@/ui/pickers/CountriesAndStates'
import { DateSelector } from '@/ui/pickers/DateSelector'
import { Icon } from '@/ui/primitives/Icon'
import { Text } from '@/ui/primitives/Text'
import { calcDesignSize, colors } from '@/ui/tokens'
import { useBasicInfo } from './useBasicInfo'
import { useKycFlow } from './useKycFlow'

const chevron = <Icon name="chevron-down" size={calcDesignSize(16)} color={colors['grey-60']} />

/** The props of a field whose value is picked in a bottom sheet. */
const pickerField = (label: string, open: () => void) =>
  ({
    label,
    hasDropdown: true,
    onDropDownPress: open,
    dropDownContainerStyle: styles.half,
    autoComplete: 'off',
  }) as const

export function BasicInfo() {
  const { form, dateSheet, countrySheet, nationalitySheet, ...page } = useBasicInfo({ flow: useKycFlow() })

  return (
    <FormProvider {...form}>
      <PageLayout
        nonAnimatedHeaderTitle={page.headerTitle}
        scrollEnabled
        contentContainerStyle={styles.page}
        leftButtonProps={page.leftButtonProps}
        rightButtonProps={page.rightButtonProps}
      >
        <View style={styles.fields}>
          <Text size={20} weight="semi-bold" role="heading">
            About you
          </Text>
          <TextInput name="firstName" label="First name" autoComplete="given-name" nextField="lastName" />
          <TextInput
            name="lastName"
            label="Last name"
            autoComplete="family-name"
            enterKeyHint="next"
            onSubmitEditing={() => dateSheet.current?.present()}
          />
          <View style={styles.pair}>
            <TextInput name="dob" {...pickerField('Date of birth', () => dateSheet.current?.present())} />
            <TextInput
              name="nationality"
              {...pickerField('Nationality', () => nationalitySheet.current?.present())}
              rightChild={chevron}
            />
          </View>

          <Text size={20} weight="semi-bold" role="heading" style={styles.address}>
            Your address
          </Text>
          <TextInput name="street" label="Street" autoComplete="address-line1" nextField="city" />
          <View style={styles.pair}>
            <TextInput name="city" label="City" customStyle={styles.half} nextField="state" />
            <TextInput name="state" label="State" customStyle={styles.half} nextField="postCode" />
          </View>
          <View style={styles.pair}>
            <TextInput
              name="postCode"
              label="Postcode"
              customStyle={styles.half}
              autoComplete="postal-code"
              enterKeyHint="done"
            />
            <TextInput
              name="country"
              {...pickerField('Country', () => countrySheet.current?.present())}
              rightChild={chevron}
            />
          </View>
        </View>
        {page.isFoldable && <View style={styles.foldSpace} />}

        <DateSelector bottomSheetModalRef={dateSheet} onDateSelect={page.setDateOfBirth} />
        <CountriesAndStates
          type="nationality"
          bottomSheetModalRef={nationalitySheet}
          countryAndStatecc3={page.countryAndStatecc3}
          onSelectNationality={page.pickNationality}
        />
        <CountriesAndStates
          type="country"
          bottomSheetModalRef={countrySheet}
          countryAndStatecc3={page.countryAndStatecc3}
          onSelectCountry={page.pickCountry}
        />
      </PageLayout>
    </FormProvider>
  )
}

const styles = StyleSheet.create({
  page: { flexGrow: 1 },
  fields: { gap: calcDesignSize(12) },
  pair: { flexDirection: 'row', gap: calcDesignSize(12) },
  half: { flex: 1 },
  address: { marginTop: calcDesignSize(16) },
  foldSpace: { height: calcDesignSize(100) },
})
