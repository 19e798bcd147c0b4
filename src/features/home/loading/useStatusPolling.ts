import { useCardOnboardingStore } from '@/features/customer/cards/cardOnboardingStore'
import { CARD_ONBOARDING_STATUS } from '@/features/customer/cards/cardModel'
import { useKycStore } from '@/features/customer/identity/kycStore'
import { isReviewPending, useVerificationPolling } from '@/features/kyc/check/useVerificationPolling'

/** Follows a review while the home is in front: its end changes what the home offers. */
export function useStatusPolling() {
  const kycStatus = useKycStore.use.userKycInfo()?.status
  const cardStatus = useCardOnboardingStore.use.cardOnboardingStatus()
  // After a fresh login it is known only once the home stands.
  useVerificationPolling(isReviewPending(kycStatus) || cardStatus === CARD_ONBOARDING_STATUS.IN_REVIEW)
}
