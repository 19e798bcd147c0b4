import { object, string } from 'yup'
import { FEATURE_FLAGS } from '@/services/flags/flagNames'
import { useFeatureFlags } from '@/services/flags/featureFlags'
import { showError } from '@/services/messageSheet/showError'
import { showThen } from '@/services/messageSheet/showThen'
import { navigate } from '@/services/navigation/navigate'
import { ROUTES } from '@/services/navigation/routes'
import { useRouteParams } from '@/services/navigation/useRouteParams'
import { useScreenNavigation } from '@/services/navigation/useScreenNavigation'
import { useInvalidateQueries } from '@/services/query/useInvalidateQueries'
import { useFormWithSchema } from '@/ui/inputs/useFormWithSchema'
import { usePciResetStaticPasswordApi } from '../cardDataApi'
import { useSetStaticPasswordApi } from '../cardsApi'
import { createHostedPage } from '../hosted-pages/createHostedPage'
import { PAGE_MESSAGES } from '../hosted-pages/pageScripts'
import { checkPassword } from './passwordRules'

const usePasswordPage = createHostedPage('setStaticPassword', useSetStaticPasswordApi, {
  successMessage: PAGE_MESSAGES.passwordSet,
  successText: 'Password has been set successfully',
})

const schema = object({ staticPassword: string().default('') })

/**
 * Sets the password for online payments. With the feature flag on, the customer types it into the app; otherwise into a
 * page of the card provider.
 */
export function useSetStaticPassword() {
  const { selectedCard, onSuccessSetPassword } = useRouteParams<'SET_STATIC_PASSWORD'>()
  const id = selectedCard!.id!
  const isPciResetStaticPasswordEnabled = useFeatureFlags().isEnabled(
    FEATURE_FLAGS.app_enable_pci_reset_static_password,
  )
  const navigation = useScreenNavigation()
  const invalidate = useInvalidateQueries()

  const page = usePasswordPage({
    cardId: id,
    isEnabled: !isPciResetStaticPasswordEnabled,
    onSuccess: onSuccessSetPassword,
  })

  const methods = useFormWithSchema(schema, { defaultValues: { staticPassword: '' } })
  const staticPassword = methods.watch('staticPassword')
  const { resetPciCardStaticPassword, isLoading } = usePciResetStaticPasswordApi({
    onSuccessHandler() {
      invalidate('userCards')
      const message = {
        type: 'success',
        message: 'Password Updated',
        subMessage: 'New static password set',
      }
      showThen(message, navigation.goBack)
    },
    onErrorHandler(error) {
      // Without a response, the password may have been set all the same.
      invalidate('userCards')
      showError(error)
    },
    onTwoFactorAuthErrorHandler: () => invalidate('userCards'),
  })

  return {
    ...page,
    isPciResetStaticPasswordEnabled,
    isSaving: isLoading,
    methods,
    ...checkPassword(staticPassword),
    /** Sends the password as it was when the customer pressed the button, before the PIN screen opened. */
    savePassword: () =>
      navigate(ROUTES.Re_Authenticate, {
        onCodeSuccess: () => resetPciCardStaticPassword({ id, password: staticPassword }),
      }),
  }
}
