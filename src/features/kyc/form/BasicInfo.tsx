import { FormProvider } from 'react-hook-form'
import { View } from 'react-native'
import { nextKey } from '@/ui/inputs/nextKey'
import { TextInput } from '@/ui/inputs/TextInput'
import { PageLayout } from '@/ui/layout/PageLayout'
import { CountriesAndStates } from '@/ui/pickers/CountriesAndStates'
import { DateSelector } from '@/ui/pickers/DateSelector'
import { Icon } from '@/ui/primitives/Icon'
import { Text } from '@/ui/primitives/Text'
import { calcDesignSize, colors } from '@/ui/tokens'
import { styles } from './BasicInfo.styles'
import { useBasicInfo } from './useBasicInfo'
import { useKycFlow } from './useKycFlow'

const chevron = <Icon name="chevron-down" size={calcDesignSize(16)} color={colors['grey-60']} />

const named = (label: string) => ({ label, placeholder: label })

/** A field whose value is chosen in a sheet. */
const chosen = (label: string, open: () => void) =>
  ({
    ...named(label),
    hasDropdown: true,
    onDropDownPress: open,
    dropDownContainerStyle: styles.half,
    autoComplete: 'off',
    autoCorrect: false,
  }) as const

export function BasicInfo() {
  const { form, dateSheet, countrySheet, nationalitySheet, ...page } = useBasicInfo({ flow: useKycFlow() })

  const nextIs = (name: Parameters<typeof form.setFocus>[0]) => nextKey(() => form.setFocus(name))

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
          <TextInput
            name="firstName"
            {...named('First name')}
            autoComplete="given-name"
            {...nextIs('lastName')}
          />
          <TextInput
            name="lastName"
            {...named('Last name')}
            autoComplete="family-name"
            enterKeyHint="next"
            onSubmitEditing={() => dateSheet.current?.present()}
          />
          <View style={styles.pair}>
            <TextInput name="dob" {...chosen('Date of birth', () => dateSheet.current?.present())} />
            <TextInput
              name="nationality"
              {...chosen('Nationality', () => nationalitySheet.current?.present())}
              rightChild={chevron}
            />
          </View>

          <Text size={20} weight="semi-bold" role="heading" style={styles.address}>
            Your address
          </Text>
          <TextInput name="street" {...named('Street')} autoComplete="address-line1" {...nextIs('city')} />
          <View style={styles.pair}>
            <TextInput name="city" {...named('City')} customStyle={styles.half} {...nextIs('state')} />
            <TextInput name="state" {...named('State')} customStyle={styles.half} {...nextIs('postCode')} />
          </View>
          <View style={styles.pair}>
            <TextInput
              name="postCode"
              {...named('Postcode')}
              customStyle={styles.half}
              autoComplete="postal-code"
              enterKeyHint="done"
            />
            <TextInput
              name="country"
              {...chosen('Country', () => countrySheet.current?.present())}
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
