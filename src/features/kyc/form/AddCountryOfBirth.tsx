import { FormProvider } from 'react-hook-form'
import { ActivityIndicator, StyleSheet } from 'react-native'
import type { CollectedKycInfo } from '@/features/customer/identity/kycModel'
import { TextInput } from '@/ui/inputs/TextInput'
import { PageLayout } from '@/ui/layout/PageLayout'
import { CountriesAndStates } from '@/ui/pickers/CountriesAndStates'
import { Icon } from '@/ui/primitives/Icon'
import { GoBack } from '@/ui/screens/GoBack'
import { calcDesignSize, colors } from '@/ui/tokens'
import { useAddCountryOfBirth } from './useAddCountryOfBirth'
import { useCollectedKycInfo } from './useCollectedKycInfo'

export function AddCountryOfBirth() {
  const collectedKycInfo = useCollectedKycInfo()
  return collectedKycInfo ? <CountryOfBirth collectedKycInfo={collectedKycInfo} /> : <GoBack />
}

function CountryOfBirth({ collectedKycInfo }: { collectedKycInfo: CollectedKycInfo }) {
  const { methods, bottomSheetModalRef, isCountryListLoading, ...page } = useAddCountryOfBirth({
    collectedKycInfo,
  })
  return (
    <FormProvider {...methods}>
      <PageLayout
        nonAnimatedHeaderTitle={page.headerTitle}
        leftButtonProps={page.leftButtonProps}
        rightButtonProps={page.rightButtonProps}
      >
        {isCountryListLoading ? (
          <ActivityIndicator size="small" color={colors['blue-50']} />
        ) : (
          <TextInput
            name="countryOfBirth"
            label="Country of birth"
            placeholder="Country"
            hasDropdown
            dropDownContainerStyle={styles.field}
            onDropDownPress={() => bottomSheetModalRef.current?.present()}
            rightChild={<Icon name="chevron-down" size={calcDesignSize(16)} color={colors['grey-60']} />}
          />
        )}
        <CountriesAndStates
          type="country"
          bottomSheetModalRef={bottomSheetModalRef}
          onSelectCountry={page.setSelectedCountryOfBirth}
        />
      </PageLayout>
    </FormProvider>
  )
}

const styles = StyleSheet.create({ field: { width: '100%' } })
