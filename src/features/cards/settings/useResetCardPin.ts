import { useFeatureFlags } from '@/services/flags/featureFlags'
import { FEATURE_FLAGS } from '@/services/flags/flagNames'
import { showError } from '@/services/messageSheet/showError'
import { showThen } from '@/services/messageSheet/showThen'
import { navigate } from '@/services/navigation/navigate'
import { ROUTES } from '@/services/navigation/routes'
import { useRouteParams } from '@/services/navigation/useRouteParams'
import { useScreenNavigation } from '@/services/navigation/useScreenNavigation'
import { usePciResetPinApi } from '../cardDataApi'
import { useResetCardPinApi } from '../cardsApi'
import { createHostedPage } from '../hosted-pages/createHostedPage'
import { PAGE_MESSAGES } from '../hosted-pages/pageScripts'

const usePinPage = createHostedPage('resetCardPin', useResetCardPinApi, {
  successMessage: PAGE_MESSAGES.pinReset,
  successText: 'Card PIN reset successful',
})

/**
 * Resets the card's PIN. With the feature flag on, the customer gets a new PIN by SMS; otherwise they choose one on a
 * page of the card provider.
 */
export function useResetCardPin() {
  const { selectedCard, onSuccessResetCardPin } = useRouteParams<'RESET_CARD_PIN'>()
  const id = selectedCard!.id!
  const isPCIResetPinEnabled = useFeatureFlags().isEnabled(FEATURE_FLAGS.app_enable_pci_reset_pin)
  const navigation = useScreenNavigation()

  const page = usePinPage({
    cardId: id,
    isEnabled: !isPCIResetPinEnabled,
    onSuccess: onSuccessResetCardPin,
  })

  const { resetPciCardPin, isLoading } = usePciResetPinApi({
    onSuccessHandler() {
      const message = {
        type: 'success',
        message: 'PIN Reset Successfully',
        subMessage: 'You’ll receive an SMS with your new PIN',
      }
      showThen(message, navigation.goBack)
    },
    onErrorHandler: showError,
  })

  return {
    ...page,
    isPCIResetPinEnabled,
    isResetting: isLoading,
    resetPin: () => navigate(ROUTES.Re_Authenticate, { onCodeSuccess: () => resetPciCardPin({ id }) }),
  }
}
