import type { ComponentType } from 'react'
import type { UserCard } from '@/features/customer/cards/cardModel'
import { useRouteParams } from '@/services/navigation/useRouteParams'
import { GoBack } from '@/ui/screens/GoBack'

export interface CardParams {
  /** Whoever knows only the card's id gives that. */
  selectedCard?: UserCard
}

/** A link opens any screen, but brings no card: then the screen goes back, and nothing is asked of the server. */
export const withCard = (Screen: ComponentType) =>
  function ScreenOfCard() {
    const { selectedCard } = useRouteParams<'CARD_SETTINGS'>()
    return typeof selectedCard?.id === 'string' ? <Screen /> : <GoBack />
  }
