import { FormProvider } from 'react-hook-form'
import { Platform, StyleSheet, View } from 'react-native'
import { ReCaptchaV3 } from '@/platform/recaptcha'
import { settings } from '@/platform/settings'
import { handleOpenLinks } from '@/ui/helpers/openLinks'
import { TextInput } from '@/ui/inputs/TextInput'
import { PageLayout } from '@/ui/layout/PageLayout'
import { TextLink } from '@/ui/primitives/inlineText'
import { Text } from '@/ui/primitives/Text'
import { colors, space } from '@/ui/tokens'
import { AppleMark, GoogleMark } from './ProviderMarks'
import { SocialButton } from './SocialButton'
import { useAccountAuthenticator } from './useAccountAuthenticator'

export function AccountAuthenticator() {
  const {
    form,
    isLoginFlow,
    isLoading,
    headerTitle,
    leftButtonProps,
    rightButtonProps,
    AuthWithGoogle,
    AuthWithApple,
    check,
  } = useAccountAuthenticator()
  const verb = isLoginFlow ? 'Sign-in' : 'Sign-up'

  return (
    <FormProvider {...form}>
      <PageLayout
        headerTitle={headerTitle}
        leftButtonProps={leftButtonProps}
        rightButtonProps={rightButtonProps}
        footerChild={<Agreement />}
      >
        <View style={styles.options}>
          <TextInput
            name="email"
            boldLabel="With your email"
            placeholder="Email"
            autoCapitalize="none"
            autoComplete="email"
            keyboardType="email-address"
            enterKeyHint="send"
            onSubmitEditing={rightButtonProps.onPress}
            disabled={isLoading}
          />
          <View style={styles.providers}>
            <Text size={20} weight="semi-bold">
              Or use
            </Text>
            <SocialButton
              icon={<GoogleMark />}
              text={`${verb} with Google`}
              onPress={AuthWithGoogle}
              disabled={isLoading}
            />
            {Platform.OS === 'ios' && (
              <SocialButton
                icon={<AppleMark />}
                text={`${verb} with Apple`}
                onPress={AuthWithApple}
                disabled={isLoading}
              />
            )}
          </View>
        </View>
        {check && <ReCaptchaV3 {...check} />}
      </PageLayout>
    </FormProvider>
  )
}

const Agreement = () => (
  <Text size={13} color={colors['grey-60']} textAlign="center" style={styles.agreement}>
    {'By signing up you agree to Zorvi’s '}
    <PageLink text="Terms and Conditions" page="terms-and-conditions" />
    {' and '}
    <PageLink text="Privacy Policy" page="privacy-policy" />
  </Text>
)

const PageLink = ({ text, page }: { text: string; page: string }) => (
  <TextLink size={13} onPress={() => handleOpenLinks(`${settings.WEBSITE_ADDRESS}${page}`)}>
    {text}
  </TextLink>
)

const styles = StyleSheet.create({
  options: {
    gap: space('spacing_32'),
    marginTop: space('spacing_16'),
  },
  providers: { gap: space('spacing_12') },
  agreement: { paddingHorizontal: space('spacing_24') },
})
