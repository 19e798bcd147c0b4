import { Platform } from 'react-native'
import { object, string } from 'yup'
import { showError } from '@/services/messageSheet/showError'
import { goBack, navigate } from '@/services/navigation/navigate'
import { ROUTES } from '@/services/navigation/routes'
import { useRouteParams } from '@/services/navigation/useRouteParams'
import { useScreenNavigation } from '@/services/navigation/useScreenNavigation'
import { useFormWithSchema } from '@/ui/inputs/useFormWithSchema'
import { useAccountAuthenticatorApi } from '../authApi'
import { storedLogin } from '../login/storedLogin'
import { useRecaptcha } from '../recaptcha/useRecaptcha'
import { useResetPinFlowEnd } from '../useResetPinFlowEnd'
import { useSocialSignIn } from './useSocialSignIn'

export interface AccountAuthenticatorParams {
  /** False or missing for a sign-up. */
  isLoginFlow?: boolean
}

const schema = object({
  email: string().trim().lowercase().email('Invalid email format').required('Email is required'),
})

export function useAccountAuthenticator() {
  const isLoginFlow = Boolean(useRouteParams<'Account_Authenticator'>().isLoginFlow)
  const form = useFormWithSchema(schema, { defaultValues: { email: '' } })
  const typedEmail = form.watch('email')

  useResetPinFlowEnd()
  const navigation = useScreenNavigation()
  const social = useSocialSignIn(isLoginFlow)

  const { registerUser, isLoading: isRegistering } = useAccountAuthenticatorApi({
    onSuccessHandler: ({ data }) =>
      navigation.navigate(ROUTES.VerifyEmail, { email: typedEmail, token: data.token }),
    onErrorHandler: error => {
      recaptcha.reset()
      showError(error)
    },
  })
  const recaptcha = useRecaptcha({
    action: 'register',
    onToken: recaptchaToken => registerUser({ email: typedEmail, recaptchaToken }),
  })
  const isLoading = social.isLoading || isRegistering || recaptcha.isLoading

  const submitEmail = form.handleSubmit(({ email }) => {
    // The enter key and the buttons above the keyboard still work while the page's button is loading.
    if (isLoading) return
    if (!isLoginFlow) return recaptcha.startRecaptcha()
    storedLogin.setEmail(email)
    navigate(ROUTES.EnterPin, { loginUserEmail: email })
  })
  const continueWithEmail = () => void submitEmail()

  const primaryAction =
    Platform.OS === 'ios' && !typedEmail
      ? { text: 'Continue with Apple', onPress: social.AuthWithApple }
      : { text: 'Continue with email', onPress: continueWithEmail }

  return {
    form,
    isLoginFlow,
    isLoading,
    headerTitle: isLoginFlow ? 'Login to your account' : 'Create an account',
    leftButtonProps: { text: 'Back', onPress: goBack },
    rightButtonProps: { ...primaryAction, isLoading },
    AuthWithGoogle: social.AuthWithGoogle,
    AuthWithApple: social.AuthWithApple,
    check: recaptcha.check,
  }
}
