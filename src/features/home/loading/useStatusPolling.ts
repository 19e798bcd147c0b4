import { useCardOnboardingStore } from '@/features/customer/cards/cardOnboardingStore'
import { CARD_ONBOARDING_STATUS } from '@/features/customer/cards/cardModel'
import { useKycStore } from '@/features/customer/identity/kycStore'
import { isReviewPending, useVerificationPolling } from '@/features/kyc/check/useVerificationPolling'

/** Polls the status of a review while the home is in front, because the result changes what the home offers. */
export function useStatusPolling() {
  const kycStatus = useKycStore.use.userKycInfo()?.status
  const cardStatus = useCardOnboardingStore.use.cardOnboardingStatus()
  // After a login the status loads only when the home is already open, so this can change from false to true.
  useVerificationPolling(isReviewPending(kycStatus) || cardStatus === CARD_ONBOARDING_STATUS.IN_REVIEW)
}
