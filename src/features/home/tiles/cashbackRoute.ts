import type { CARD_ONBOARDING_STATUS } from '@/features/customer/cards/cardModel'
import {
  isUserFullyVerifiedForCards,
  isUserKycInReviewForCards,
} from '@/features/customer/cards/cardVerification'
import type { UserKycInfo } from '@/features/customer/identity/kycModel'
import { ROUTES } from '@/services/navigation/routes'

interface CardHolder {
  hasCard: boolean
  isCardFeatureAllowed: boolean
  kyc: UserKycInfo | null
  cardStatus: `${CARD_ONBOARDING_STATUS}` | null
  hasSeenStories: boolean
}

/** The route that the cashback tile opens. Without a card it is the next step to get one. */
export function cashbackRoute({
  hasCard,
  isCardFeatureAllowed,
  kyc,
  cardStatus,
  hasSeenStories,
}: CardHolder) {
  if (hasCard) return ROUTES.MAGIC_WALLET_CASHBACK
  if (!isCardFeatureAllowed) return ROUTES.FEATURE_RESTRICTION
  if (isUserFullyVerifiedForCards(kyc, cardStatus)) return ROUTES.ORDER_CARD
  if (!hasSeenStories) return ROUTES.CARD_STORIES
  return isUserKycInReviewForCards(kyc, cardStatus) ? ROUTES.KYC_PROCESSING : ROUTES.KYC_EXPLANATION
}
