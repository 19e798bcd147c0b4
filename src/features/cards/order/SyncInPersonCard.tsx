import { FormProvider } from 'react-hook-form'
import { StyleSheet } from 'react-native'
import { keepCaretInGroups } from '@/ui/inputs/keepCaret'
import { TextInput } from '@/ui/inputs/TextInput'
import { backButton } from '@/ui/layout/backButton'
import { PageLayout } from '@/ui/layout/PageLayout'
import { buttonIcon } from '@/ui/primitives/buttonIcon'
import { calcDesignSize } from '@/ui/tokens'
import { useSyncInPersonCard } from './useSyncInPersonCard'

/** Leaves room for the spaces in a pasted number. Only its 16 digits are kept. */
const MAX_LENGTH = 40

export function SyncInPersonCard() {
  const { form, typeNumber, linkCard, isLinking } = useSyncInPersonCard()
  return (
    <FormProvider {...form}>
      <PageLayout
        headerTitle="Enter your card number"
        subtitle="16 digits on the back of your Zorvi Card"
        scrollEnabled
        leftButtonProps={backButton}
        rightButtonProps={{
          text: 'Link card',
          rightIcon: buttonIcon('arrow-right'),
          isLoading: isLinking,
          onPress: linkCard,
          testID: 'sync-in-person-card-primary-button',
        }}
      >
        <TextInput
          name="cardNumber"
          label="Card number"
          placeholder="0000 0000 0000 0000"
          inputMode="numeric"
          autoCapitalize="none"
          autoComplete="cc-number"
          maxLength={MAX_LENGTH}
          onChange={keepCaretInGroups(() => form.getValues('cardNumber'))}
          onChangeText={typeNumber}
          customStyle={styles.field}
        />
      </PageLayout>
    </FormProvider>
  )
}

const styles = StyleSheet.create({ field: { marginTop: calcDesignSize(28) } })
