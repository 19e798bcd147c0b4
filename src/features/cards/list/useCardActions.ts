import { useRoute } from '@react-navigation/native'
import type { UserCard } from '@/features/customer/cards/cardModel'
import { navigate } from '@/services/navigation/navigate'
import { ROUTES } from '@/services/navigation/routes'
import { useScreenNavigation } from '@/services/navigation/useScreenNavigation'
import { errorAlert } from '@/ui/toasts/toasts'
import { isBeingIssued, isFrozen, waitsForActivation } from './cardState'
import type { CardsListLogic } from './useCardsList'

/** The actions of the buttons under a card. If the card does not allow an action, the customer sees why. */
export function useCardActions(card: UserCard, { secrets, freezing }: CardsListLogic) {
  const { name } = useRoute()
  const navigation = useScreenNavigation()

  function activateChip() {
    // If the list was opened as a page, it closes after the activation. As a tab it stays open.
    const onSuccessChipActivation = () => name === ROUTES.CARDS_LIST && navigation.goBack()
    navigate(ROUTES.CHIP_ACTIVATION, { selectedCard: card, onSuccessChipActivation })
  }

  const ifInUse = (action: () => void) => () => {
    if (waitsForActivation(card)) activateChip()
    else if (isBeingIssued(card)) errorAlert('Activate your card')
    else action()
  }
  const ifNotFrozen = (action: () => void) => () =>
    isFrozen(card) ? errorAlert('Unfreeze your card') : action()

  return {
    pressDetails: ifInUse(ifNotFrozen(() => (secrets.data ? secrets.clear() : secrets.load()))),
    pressFreeze: ifInUse(() =>
      isFrozen(card) ? freezing.handleUnFreezeCard(card.id!) : freezing.handleFreezeCard(card.id!),
    ),
    pressSettings: ifInUse(ifNotFrozen(() => navigate(ROUTES.CARD_SETTINGS, { selectedCard: card }))),
    activate() {
      if (waitsForActivation(card)) activateChip()
      else navigate(ROUTES.PHYSICAL_CARD_ACTIVATION, { selectedCard: card })
    },
    setPassword: () => navigate(ROUTES.SET_STATIC_PASSWORD, { selectedCard: card }),
    openOsWalletGuide: () => navigate(ROUTES.CARD_OS_WALLET_GUIDE),
  }
}
