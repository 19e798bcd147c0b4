import { FormProvider } from 'react-hook-form'
import { StyleSheet, View } from 'react-native'
import { useRouteParams } from '@/services/navigation/useRouteParams'
import { TextInput } from '@/ui/inputs/TextInput'
import { PageLayout } from '@/ui/layout/PageLayout'
import { GoBack } from '@/ui/screens/GoBack'
import { calcDesignSize, space } from '@/ui/tokens'
import { recipientOf } from './newAccount'
import { useAddRecipientName } from './useAddRecipientName'

/** The name of the account's holder. */
export const AddRecipientName = () =>
  recipientOf(useRouteParams<'AddRecipientName'>()) ? <NameForm /> : <GoBack />

function NameForm() {
  const { methods, headerTitle, leftButtonProps, rightButtonProps } = useAddRecipientName()
  return (
    <FormProvider {...methods}>
      <PageLayout
        nonAnimatedHeaderTitle={headerTitle}
        scrollEnabled
        leftButtonProps={leftButtonProps}
        rightButtonProps={rightButtonProps}
      >
        <View style={styles.fields}>
          <TextInput name="firstName" label="First name" autoComplete="given-name" nextField="lastName" />
          <TextInput name="lastName" label="Last name" autoComplete="family-name" enterKeyHint="next" />
        </View>
      </PageLayout>
    </FormProvider>
  )
}

const styles = StyleSheet.create({ fields: { gap: calcDesignSize(12), marginTop: space('spacing_20') } })
