import { isUserFullyVerifiedForCards, isUserKycInReviewForCards } from '@/features/cards/cardVerification'
import { KYC_FLOW_ENUMS } from '@/features/kyc/kycModel'
import type { RouteParams } from '@/services/navigation/navigationRef'
import { ROUTES, type RouteName } from '@/services/navigation/routes'

export interface CardsUser {
  isCardFeatureAllowed: boolean
  kyc: Parameters<typeof isUserFullyVerifiedForCards>[0]
  cardStatus: Parameters<typeof isUserFullyVerifiedForCards>[1]
  hasSeenStories: boolean
  /** The backend has said that there is no card: a failed or running request says nothing. */
  hasNoCard: boolean
}

/** Where a press on the Cards tab leads: to the next step on the way to a card, else to the tab itself. */
export function cardsTabTarget(user: CardsUser): { route: RouteName; params?: RouteParams } {
  const { isCardFeatureAllowed, kyc, cardStatus, hasSeenStories, hasNoCard } = user
  if (!isCardFeatureAllowed) return { route: ROUTES.FEATURE_RESTRICTION }
  if (!isUserFullyVerifiedForCards(kyc, cardStatus)) {
    if (!hasSeenStories) return { route: ROUTES.CARD_STORIES }
    if (isUserKycInReviewForCards(kyc, cardStatus)) return { route: ROUTES.KYC_PROCESSING }
    return { route: ROUTES.KYC_EXPLANATION, params: { flow: KYC_FLOW_ENUMS.WEB3_CARD } }
  }
  return { route: hasNoCard ? ROUTES.ORDER_CARD : ROUTES.Cards }
}
