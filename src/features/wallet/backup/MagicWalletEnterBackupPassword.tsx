import { FormProvider } from 'react-hook-form'
import { View } from 'react-native'
import { TextInput } from '@/ui/inputs/TextInput'
import { Badge } from '@/ui/labels/Badge'
import { PageLayout } from '@/ui/layout/PageLayout'
import { Icon } from '@/ui/primitives/Icon'
import { Text } from '@/ui/primitives/Text'
import { Touchable } from '@/ui/primitives/Touchable'
import { ComponentContainer } from '@/ui/rows/ComponentContainer'
import { calcDesignSize, colors } from '@/ui/tokens'
import { enterBackupPasswordStyles as styles } from './MagicWalletEnterBackupPassword.styles'
import { useMagicWalletEnterBackupPassword } from './useMagicWalletEnterBackupPassword'
import { usePageStatusBar } from './usePageStatusBar'

const TOUCH_MARGIN = 10

export function MagicWalletEnterBackupPassword() {
  const { pageProps, subtitle, methods, rightButtonProps, isModal, ...help } =
    useMagicWalletEnterBackupPassword()
  usePageStatusBar(isModal)

  return (
    <FormProvider {...methods}>
      <PageLayout {...pageProps}>
        {isModal && (
          <Text size={17} color={colors['grey-70']}>
            {subtitle}
          </Text>
        )}
        <TextInput
          name="password"
          label="Password"
          placeholder="k7Tq2ZpW9..."
          autoCapitalize="none"
          autoCorrect={false}
          spellCheck={false}
          returnKeyType="done"
          onSubmitEditing={rightButtonProps.onPress}
          customStyle={styles.field}
        />
        <Help {...help} />
      </PageLayout>
    </FormProvider>
  )
}

type HelpProps = Pick<
  ReturnType<typeof useMagicWalletEnterBackupPassword>,
  'isPasswordStored' | 'isResendBackupPasswordLoading' | 'resendBackupPassword' | 'openHelp'
>

/** Mails the password again where this device knows it, else leads to the support. */
const Help = ({
  isPasswordStored,
  isResendBackupPasswordLoading,
  resendBackupPassword,
  openHelp,
}: HelpProps) => (
  <ComponentContainer customStyle={styles.helpCard}>
    <View style={styles.help}>
      <Icon name="mail" size={calcDesignSize(24)} color={colors['blue-50']} />
      <View style={styles.helpTexts}>
        <Text size={17} weight="semi-bold">
          Never received the email?
        </Text>
        <Text size={15} color={colors['grey-60']}>
          And you’ve checked spam
        </Text>
      </View>
      <Touchable
        hitSlop={TOUCH_MARGIN}
        disabled={isResendBackupPasswordLoading}
        onPress={isPasswordStored ? () => resendBackupPassword({ password: isPasswordStored }) : openHelp}
        style={isResendBackupPasswordLoading && styles.busy}
      >
        <Badge
          type="large"
          text={isPasswordStored ? 'Resend' : 'Help'}
          textSize={15}
          color={colors['blue-50']}
          backgroundColor={colors['blue-5']}
          customStyle={styles.badge}
        />
      </Touchable>
    </View>
  </ComponentContainer>
)
