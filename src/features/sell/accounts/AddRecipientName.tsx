import { FormProvider } from 'react-hook-form'
import { StyleSheet, View } from 'react-native'
import { object, string } from 'yup'
import { navigate } from '@/services/navigation/navigate'
import { ROUTES } from '@/services/navigation/routes'
import { useRouteParams } from '@/services/navigation/useRouteParams'
import { TextInput } from '@/ui/inputs/TextInput'
import { useFormWithSchema } from '@/ui/inputs/useFormWithSchema'
import { namedBackButton } from '@/ui/layout/backButton'
import { PageLayout } from '@/ui/layout/PageLayout'
import { buttonIcon } from '@/ui/primitives/buttonIcon'
import { GoBack } from '@/ui/screens/GoBack'
import { calcDesignSize, space } from '@/ui/tokens'
import { recipientOf, type Recipient } from './newAccount'

const name = string().trim().default('').required('Required')
const schema = object({ firstName: name, lastName: name })

/** Whose the new bank account is. */
export function AddRecipientName() {
  const recipient = recipientOf(useRouteParams<'AddRecipientName'>())
  return recipient ? <NameForm {...recipient} /> : <GoBack />
}

function NameForm({ sale, bank, setSelectedBank }: Recipient) {
  const form = useFormWithSchema(schema, { defaultValues: schema.getDefault() })
  const goOn = form.handleSubmit(names =>
    navigate(ROUTES.AddRecipientAddress, { ...sale, ...bank, ...names, setSelectedBank }),
  )
  return (
    <FormProvider {...form}>
      <PageLayout
        nonAnimatedHeaderTitle="Recipient Name"
        scrollEnabled
        leftButtonProps={namedBackButton}
        rightButtonProps={{
          text: "Recipient's address",
          rightIcon: buttonIcon('arrow-right'),
          onPress: () => void goOn(),
          testID: 'recipient-name-primary-button',
        }}
      >
        <View style={styles.fields}>
          <TextInput
            name="firstName"
            label="First name"
            placeholder="First name"
            autoComplete="given-name"
            enterKeyHint="next"
            submitBehavior="submit"
            onSubmitEditing={() => form.setFocus('lastName')}
          />
          <TextInput
            name="lastName"
            label="Last name"
            placeholder="Last name"
            autoComplete="family-name"
            enterKeyHint="next"
          />
        </View>
      </PageLayout>
    </FormProvider>
  )
}

const styles = StyleSheet.create({ fields: { gap: calcDesignSize(12), marginTop: space('spacing_20') } })
