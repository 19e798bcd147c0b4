import { ActivityIndicator, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native'
import { TextInput } from '@/ui/inputs/TextInput'
import { CountriesAndStates } from '@/ui/pickers/CountriesAndStates'
import { Icon } from '@/ui/primitives/Icon'
import { calcDesignSize, colors } from '@/ui/tokens'
import type { CountryChoice } from './useCountryChoice'

interface CountryFieldProps extends CountryChoice {
  /** The name of the form field that holds the country's name. */
  name: string
  label: string
  placeholder?: string
  style?: StyleProp<ViewStyle>
}

/** The customer can't type into this field. A press opens the list of countries. */
export const CountryField = ({ name, label, placeholder, style, ...choice }: CountryFieldProps) =>
  choice.isCountryListLoading ? (
    <View style={[styles.waiting, style]}>
      <ActivityIndicator size="small" color={colors['grey-60']} />
    </View>
  ) : (
    <TextInput
      name={name}
      label={label}
      placeholder={placeholder}
      defaultValue={choice.selectedCountry?.country_name}
      hasDropdown
      onDropDownPress={() => choice.bottomSheetModalRef.current?.present()}
      dropDownContainerStyle={style}
      rightChild={<Icon name="chevron-down" size={calcDesignSize(24)} color={colors['grey-60']} />}
    />
  )

export const CountrySheet = ({ bottomSheetModalRef, setSelectedCountry }: CountryChoice) => (
  <CountriesAndStates
    type="country"
    bottomSheetModalRef={bottomSheetModalRef}
    onSelectCountry={setSelectedCountry}
    enableSupportedCountriesFilter
  />
)

const styles = StyleSheet.create({
  waiting: { alignItems: 'center', justifyContent: 'center', height: calcDesignSize(72) },
})
