import { CARDS_STATUSES } from '@/features/customer/cards/cardModel'
import { showError } from '@/services/messageSheet/showError'
import { navigate } from '@/services/navigation/navigate'
import { ROUTES } from '@/services/navigation/routes'
import { useOnFocus } from '@/services/navigation/useOnFocus'
import { useRouteParams } from '@/services/navigation/useRouteParams'
import { useScreenNavigation } from '@/services/navigation/useScreenNavigation'
import { useUserCardsApi } from '../cardsApi'

/** What a plastic card needs before it pays everywhere, as far as the server knows it to be done. */
export function usePhysicalCardActivation() {
  const { selectedCard: given } = useRouteParams<'PHYSICAL_CARD_ACTIVATION'>()
  const moves = useScreenNavigation()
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
    // The pages of the steps have closed themselves by then.
    onChipActivationPress: () =>
      navigate(ROUTES.CHIP_ACTIVATION, { selectedCard, onSuccessChipActivation: moves.goBack }),
    onSetStaticPasswordPress: () =>
      navigate(ROUTES.SET_STATIC_PASSWORD, { selectedCard, onSuccessSetPassword: moves.goBack }),
    onGoToAtmPress: () => navigate(ROUTES.PHYSICAL_CARD_ACTIVATION_CHIP),
  }
}
