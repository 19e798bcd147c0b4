import type { CARD_ONBOARDING_STATUS } from '@/features/cards/cardModel'
import { isUserFullyVerifiedForCards, isUserKycInReviewForCards } from '@/features/cards/cardVerification'
import type { UserKycInfo } from '@/features/kyc/kycModel'
import { ROUTES } from '@/services/navigation/routes'

interface CardHolder {
  /** Missing while the list loads, "failed" when it could not be had. */
  cards: number | 'failed' | undefined
  isCardFeatureAllowed: boolean
  kyc: UserKycInfo | null
  cardStatus: `${CARD_ONBOARDING_STATUS}` | null
  hasSeenStories: boolean
}

/** Where the cashback tile leads: towards a card as long as there is none. Nowhere while that is not known. */
export function cashbackRoute({ cards, isCardFeatureAllowed, kyc, cardStatus, hasSeenStories }: CardHolder) {
  if (typeof cards === 'number' && cards > 0) return ROUTES.MAGIC_WALLET_CASHBACK
  if (!isCardFeatureAllowed) return ROUTES.FEATURE_RESTRICTION
  if (isUserFullyVerifiedForCards(kyc, cardStatus)) {
    // Who may have a card most likely has one: nobody is sent to order a second one on a guess.
    if (cards === 'failed') return ROUTES.MAGIC_WALLET_CASHBACK
    return cards === 0 ? ROUTES.ORDER_CARD : undefined
  }
  if (!hasSeenStories) return ROUTES.CARD_STORIES
  return isUserKycInReviewForCards(kyc, cardStatus) ? ROUTES.KYC_PROCESSING : ROUTES.KYC_EXPLANATION
}
