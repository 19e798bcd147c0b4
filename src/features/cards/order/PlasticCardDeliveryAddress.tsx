import { FormProvider } from 'react-hook-form'
import { StyleSheet, View } from 'react-native'
import { TextInput } from '@/ui/inputs/TextInput'
import { namedBackButton } from '@/ui/layout/backButton'
import { PageLayout } from '@/ui/layout/PageLayout'
import { CountriesAndStates } from '@/ui/pickers/CountriesAndStates'
import { buttonIcon } from '@/ui/primitives/buttonIcon'
import { Icon } from '@/ui/primitives/Icon'
import { calcDesignSize, colors, space } from '@/ui/tokens'
import { usePlasticCardDeliveryAddress } from './usePlasticCardDeliveryAddress'

export function PlasticCardDeliveryAddress() {
  const { form, onSubmit, countrySheet, pickCountry } = usePlasticCardDeliveryAddress()

  return (
    <FormProvider {...form}>
      <PageLayout
        nonAnimatedHeaderTitle="Delivery address"
        scrollEnabled
        leftButtonProps={namedBackButton}
        rightButtonProps={{ text: 'Review', rightIcon: buttonIcon('arrow-right'), onPress: onSubmit }}
      >
        <View style={styles.fields}>
          <TextInput name="street" label="Street" autoComplete="address-line1" nextField="houseNumber" />
          <TextInput
            name="houseNumber"
            label="House number (Optional)"
            placeholder="House number"
            autoComplete="address-line2"
            nextField="city"
          />
          <View style={styles.pair}>
            <TextInput name="city" label="City" customStyle={styles.half} enterKeyHint="done" />
            <TextInput name="state" label="State" customStyle={styles.half} enterKeyHint="done" />
          </View>
          <View style={styles.pair}>
            <TextInput
              name="postcode"
              label="Postcode"
              customStyle={styles.half}
              autoComplete="postal-code"
              enterKeyHint="done"
            />
            <TextInput
              name="country"
              label="Country"
              hasDropdown
              onDropDownPress={() => countrySheet.current?.present()}
              dropDownContainerStyle={styles.half}
              rightChild={<Icon name="chevron-down" size={calcDesignSize(24)} color={colors['grey-60']} />}
            />
          </View>
        </View>
        <CountriesAndStates type="country" bottomSheetModalRef={countrySheet} onSelectCountry={pickCountry} />
      </PageLayout>
    </FormProvider>
  )
}

const styles = StyleSheet.create({
  fields: { gap: calcDesignSize(12), marginTop: space('spacing_20') },
  pair: { flexDirection: 'row', justifyContent: 'space-between' },
  half: { width: '49%' },
})
