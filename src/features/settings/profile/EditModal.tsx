import type { BottomSheetModal } from '@gorhom/bottom-sheet'
import { useRef } from 'react'
import { FormProvider } from 'react-hook-form'
import { StyleSheet, View } from 'react-native'
import { TextInput } from '@/ui/inputs/TextInput'
import { ItemsList } from '@/ui/lists/ItemsList'
import { GrabHandle } from '@/ui/modals/GrabHandle'
import { CountriesAndStates } from '@/ui/pickers/CountriesAndStates'
import { DateSelector } from '@/ui/pickers/DateSelector'
import { Button } from '@/ui/primitives/Button'
import { buttonIcon } from '@/ui/primitives/buttonIcon'
import { Icon } from '@/ui/primitives/Icon'
import { Text } from '@/ui/primitives/Text'
import { calcDesignSize, colors } from '@/ui/tokens'
import { CustomModal } from './CustomModal'
import { EDITS, type EditFields } from './profileEdits'
import type { EditableField } from './profileModel'
import { useEditModal, type EditModalProps } from './useEditModal'

const chevron = <Icon name="chevron-down" size={calcDesignSize(24)} color={colors['grey-60']} />

const fieldProps = (name: keyof EditFields, label: string, placeholder?: string) => ({
  name,
  label,
  placeholder,
  safeSpace: true,
})

/** The sheet that edits one entry of the profile. It always opens with the values that were saved last. */
export function EditModal(props: EditModalProps) {
  const { type } = props
  const { form, panel, setField, save, close, isSaving, pickCountry } = useEditModal(props)
  const dateSheet = useRef<BottomSheetModal>(null)
  const countrySheet = useRef<BottomSheetModal>(null)

  const countryFieldProps = {
    hasDropdown: true,
    onDropDownPress: () => countrySheet.current?.present(),
    rightChild: chevron,
    dropDownContainerStyle: styles.full,
  }
  const inputs: Record<EditableField, React.ReactNode> = {
    dob: (
      <TextInput
        {...fieldProps('dobEdit', 'Date of birth')}
        hasDropdown
        dropDownContainerStyle={styles.full}
        onDropDownPress={() => dateSheet.current?.present()}
      />
    ),
    fullName: (
      <>
        <TextInput {...fieldProps('firstNameEdit', 'First name', 'First Name')} autoComplete="given-name" />
        <TextInput {...fieldProps('lastNameEdit', 'Last name', 'Last Name')} autoComplete="family-name" />
      </>
    ),
    nationality: <TextInput {...fieldProps('nationalityEdit', 'Nationality')} {...countryFieldProps} />,
    gender: (
      <ItemsList
        list={(['Male', 'Female'] as const).map(title => {
          const isChosen = form.watch('genderEdit') === title
          return {
            title,
            isChosen,
            actionIcon: isChosen && <Icon name="check" color={colors['blue-50']} />,
            onPress: () => setField('genderEdit', title),
          }
        })}
      />
    ),
    placeOfBirth: <TextInput {...fieldProps('placeOfBirthEdit', 'Place of Birth')} {...countryFieldProps} />,
    taxId: (
      <TextInput
        {...fieldProps('taxIdEdit', 'TIN/NIN/SSN')}
        autoCapitalize="characters"
        // Required, because the profile hides its tax section if there is no tax number. The customer could then never
        // enter one again.
        rules={{ validate: (value: string) => value.trim() !== '' || 'Required' }}
      />
    ),
    address: (
      <>
        <TextInput {...fieldProps('streetEdit', 'Street')} />
        <TextInput {...fieldProps('subStreetEdit', 'Additional info', 'Optional')} />
        <View style={styles.pair}>
          <TextInput {...fieldProps('cityEdit', 'City')} customStyle={styles.half} />
          <TextInput {...fieldProps('stateEdit', 'State')} customStyle={styles.half} />
        </View>
        <View style={styles.pair}>
          <TextInput {...fieldProps('postCodeEdit', 'Post code')} customStyle={styles.half} />
          <TextInput
            {...fieldProps('countryEdit', 'Country')}
            {...countryFieldProps}
            dropDownContainerStyle={styles.half}
          />
        </View>
      </>
    ),
  }

  return (
    <>
      {type && (
        <CustomModal ref={panel} onClose={close}>
          <View style={styles.content}>
            <GrabHandle />
            <Text size={20} weight="semi-bold" color={colors['grey-80']} role="heading">
              {EDITS[type].title}
            </Text>
            <FormProvider {...form}>
              <View>{inputs[type]}</View>
            </FormProvider>
            <Button
              type="primary"
              buttonText="Save"
              buttonTextSize={17}
              rightIcon={buttonIcon('check')}
              loading={isSaving}
              onPress={save}
              buttonCustomStyle={styles.save}
            />
          </View>
        </CustomModal>
      )}
      <CountriesAndStates type="country" bottomSheetModalRef={countrySheet} onSelectCountry={pickCountry} />
      <DateSelector bottomSheetModalRef={dateSheet} onDateSelect={day => setField('dobEdit', day)} />
    </>
  )
}

const styles = StyleSheet.create({
  content: { padding: calcDesignSize(16), paddingBottom: calcDesignSize(32), gap: calcDesignSize(16) },
  pair: { flexDirection: 'row', gap: calcDesignSize(8) },
  full: { width: '100%' },
  half: { flex: 1 },
  save: { alignSelf: 'center' },
})
