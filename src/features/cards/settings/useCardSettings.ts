import { CARD_TYPE, CARDS_STATUSES } from '@/features/customer/cards/cardModel'
import { navigate } from '@/services/navigation/navigate'
import { ROUTES } from '@/services/navigation/routes'
import { useRouteParams } from '@/services/navigation/useRouteParams'
import { useScreenNavigation } from '@/services/navigation/useScreenNavigation'

export function useCardSettings() {
  const selectedCard = useRouteParams<'CARD_SETTINGS'>().selectedCard!
  const {
    displayName = '',
    maskedPan = '',
    type,
    status,
    isStaticPasswordSet,
    isChipActivated,
  } = selectedCard
  const navigation = useScreenNavigation()

  const isPlastic = type === CARD_TYPE.PLASTIC
  const isActive = status === CARDS_STATUSES.ACTIVE
  const isSetUp = isStaticPasswordSet && isChipActivated && isActive

  const activation = {
    title: 'Card activation',
    onPress: () => navigate(ROUTES.PHYSICAL_CARD_ACTIVATION, { selectedCard }),
  }
  // These callbacks run after the opened page has closed, so `goBack` closes the settings.
  const changePin = {
    title: 'Change card PIN',
    onPress: () =>
      navigate(ROUTES.RESET_CARD_PIN, { selectedCard, onSuccessResetCardPin: navigation.goBack }),
  }
  const resetPassword = {
    title: 'Reset Online Payments Password',
    onPress: () =>
      navigate(ROUTES.SET_STATIC_PASSWORD, { selectedCard, onSuccessSetPassword: navigation.goBack }),
  }

  return {
    headerTitle: `${displayName} (••${maskedPan})`,
    cardActivationList: [activation],
    settingsList: isPlastic && isActive ? [changePin, resetPassword] : [resetPassword],
    showCardActivationList: isPlastic && !isSetUp,
    showResetPasswordList: !isPlastic || isActive,
  }
}
