import { CARDS_STATUSES } from '@/features/customer/cards/cardModel'
import { showError } from '@/services/messageSheet/showError'
import { navigate } from '@/services/navigation/navigate'
import { ROUTES } from '@/services/navigation/routes'
import { useOnFocus } from '@/services/navigation/useOnFocus'
import { useRouteParams } from '@/services/navigation/useRouteParams'
import { useScreenNavigation } from '@/services/navigation/useScreenNavigation'
import { useUserCardsApi } from '../cardsApi'

/** The steps that make a plastic card work for every kind of payment, and which of them the server knows to be done. */
export function usePhysicalCardActivation() {
  const { selectedCard: given } = useRouteParams<'PHYSICAL_CARD_ACTIVATION'>()
  const navigation = useScreenNavigation()
  const { data: cards, refetch } = useUserCardsApi({
    customQueryKey: 'userCardsActivation',
    onErrorHandler: showError,
  })
  useOnFocus(() => void refetch())

  const selectedCard = cards.find(({ id }) => id === given?.id) ?? given!
  const { status, isStaticPasswordSet, isChipActivated } = selectedCard

  return {
    selectedCard,
    isStaticPasswordSet,
    isChipActivated,
    isCardActivated: status === CARDS_STATUSES.ACTIVE,
    isCardFreezed: status === CARDS_STATUSES.FROZEN,
    isCardInactive: status === CARDS_STATUSES.INACTIVE,
    // Each callback runs after the page of its step has closed, so `goBack` closes this screen.
    onChipActivationPress: () =>
      navigate(ROUTES.CHIP_ACTIVATION, { selectedCard, onSuccessChipActivation: navigation.goBack }),
    onSetStaticPasswordPress: () =>
      navigate(ROUTES.SET_STATIC_PASSWORD, { selectedCard, onSuccessSetPassword: navigation.goBack }),
    onGoToAtmPress: () => navigate(ROUTES.PHYSICAL_CARD_ACTIVATION_CHIP),
  }
}
