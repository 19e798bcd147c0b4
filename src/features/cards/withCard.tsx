import type { ComponentType } from 'react'
import type { UserCard } from '@/features/customer/cards/cardModel'
import { isRecord } from '@/services/navigation/isRecord'
import { useRouteParams } from '@/services/navigation/useRouteParams'
import { GoBack } from '@/ui/screens/GoBack'

export interface CardParams {
  /** A caller that knows only the card's id passes a card with nothing else. */
  selectedCard?: UserCard
}

/** A link can open any screen, but it brings no card. Then the screen goes back and sends no request. */
export const withCard = (Screen: ComponentType) =>
  function ScreenOfCard() {
    const { selectedCard } = useRouteParams<'CARD_SETTINGS'>()
    return isRecord(selectedCard) ? <Screen /> : <GoBack />
  }
