import { FormProvider } from 'react-hook-form'
import { StyleSheet, View } from 'react-native'
import { object, string } from 'yup'
import { TextInput } from '@/ui/inputs/TextInput'
import { useFormWithSchema } from '@/ui/inputs/useFormWithSchema'
import { namedBackButton } from '@/ui/layout/backButton'
import { PageLayout } from '@/ui/layout/PageLayout'
import { buttonIcon } from '@/ui/primitives/buttonIcon'
import { Icon } from '@/ui/primitives/Icon'
import { SectionHeader } from '@/ui/rows/SectionHeader'
import { SkeletonPlaceholder } from '@/ui/skeletons/SkeletonPlaceholder'
import { calcDesignSize, colors } from '@/ui/tokens'
import { EditModal } from './EditModal'
import { usePersonalInfo } from './usePersonalInfo'

const text = () => string().default('')
const schema = object({
  fullName: text(),
  dob: text(),
  nationality: text(),
  resAddress: text(),
  email: text(),
  phoneNumber: text(),
  gender: text(),
  placeOfBirth: text(),
  taxId: text(),
})

const chevron = <Icon name="chevron-down" size={calcDesignSize(24)} color={colors['grey-60']} />

/** Properties of a read-only field. A press on it usually opens the sheet that edits it. */
const readOnlyField = (label: string, onPress: () => void) => ({
  label,
  placeholder: label,
  safeSpace: true,
  hasDropdown: true,
  onDropDownPress: onPress,
  dropDownContainerStyle: styles.full,
})

/** The customer's personal data. What the server still allows them to change opens in a sheet. */
export function PersonalInfo() {
  const page = usePersonalInfo()
  const { profile, email, phoneNumber, edit, isKycLoaded, isKycNotStarted } = page
  const { fullName, dob, nationality, resAddress, gender, placeOfBirth, taxId } = profile
  const methods = useFormWithSchema(schema, {
    values: { fullName, dob, nationality, resAddress, email, phoneNumber, gender, placeOfBirth, taxId },
  })
  const half = isKycNotStarted ? styles.full : styles.half

  return (
    <>
      <FormProvider {...methods}>
        <PageLayout
          headerTitle="Personal profile "
          leftButtonProps={namedBackButton}
          rightButtonProps={
            isKycNotStarted
              ? {
                  text: 'Verify Identity',
                  rightIcon: buttonIcon('arrow-right'),
                  onPress: page.verifyIdentity,
                }
              : undefined
          }
          scrollEnabled
        >
          <SectionHeader
            labelName="About you"
            rightButtonLabel={!isKycLoaded ? ' ' : isKycNotStarted ? 'Add' : 'Edit'}
            onPressRightButton={isKycNotStarted ? page.verifyIdentity : edit('address')}
            style={styles.first}
          />
          {isKycLoaded ? (
            <>
              <TextInput name="fullName" {...readOnlyField('Full name', edit('fullName'))} />
              <View style={!isKycNotStarted && styles.pair}>
                <TextInput
                  name="dob"
                  {...readOnlyField('Date of birth', edit('dob'))}
                  dropDownContainerStyle={half}
                />
                <TextInput
                  name="nationality"
                  {...readOnlyField('Nationality', edit('nationality'))}
                  dropDownContainerStyle={half}
                />
              </View>
              <TextInput
                name="resAddress"
                {...readOnlyField('Residential address', edit('address'))}
                multiline={!isKycNotStarted}
              />
            </>
          ) : (
            <SkeletonPlaceholder styleProps={styles.loading} />
          )}

          <SectionHeader
            labelName="Email"
            rightButtonLabel="Edit"
            onPressRightButton={page.notEditableAlert}
            style={styles.section}
          />
          <TextInput name="email" {...readOnlyField('Email', page.notEditableAlert)} label={undefined} />

          <SectionHeader
            labelName="Phone number"
            rightButtonLabel={page.hasPhoneNumber ? 'Edit' : 'Add'}
            onPressRightButton={page.onPhonePress}
            style={styles.section}
          />
          <TextInput
            name="phoneNumber"
            {...readOnlyField('Phone number', page.onPhonePress)}
            label={undefined}
          />

          {page.hasTaxSection && (
            <>
              <SectionHeader
                labelName="Tax Information"
                rightButtonLabel={page.isKycTier5AndVerified ? ' ' : 'Edit'}
                onPressRightButton={page.isKycTier5AndVerified ? () => undefined : edit('placeOfBirth')}
                style={styles.section}
              />
              <View style={styles.pair}>
                <TextInput
                  name="gender"
                  {...readOnlyField('Gender', edit('gender'))}
                  rightChild={chevron}
                  dropDownContainerStyle={styles.half}
                />
                <TextInput
                  name="placeOfBirth"
                  {...readOnlyField('Place of birth', edit('placeOfBirth'))}
                  rightChild={chevron}
                  dropDownContainerStyle={styles.half}
                />
              </View>
              <TextInput name="taxId" {...readOnlyField('TIN/NIN/SSN', edit('taxId'))} />
            </>
          )}
          <View style={styles.end} />
        </PageLayout>
      </FormProvider>
      <EditModal
        type={page.editableField}
        profile={profile}
        onSaved={page.onSaved}
        onDismiss={page.closeEditor}
      />
    </>
  )
}

const styles = StyleSheet.create({
  pair: { flexDirection: 'row', gap: calcDesignSize(8) },
  full: { width: '100%' },
  half: { flex: 1 },
  first: { marginTop: calcDesignSize(8) },
  section: { marginTop: calcDesignSize(28) },
  loading: {
    marginTop: calcDesignSize(8),
    width: '100%',
    height: calcDesignSize(260),
    borderRadius: calcDesignSize(20),
  },
  end: { height: calcDesignSize(100) },
})
