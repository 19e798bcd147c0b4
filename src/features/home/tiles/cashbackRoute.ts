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

/** Where the cashback tile leads: towards a card as long as there is none. */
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
