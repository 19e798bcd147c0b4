import { useCardOnboardingStore } from '@/features/customer/cards/cardOnboardingStore'
import { CARD_ONBOARDING_STATUS } from '@/features/customer/cards/cardModel'
import { KYC_STATUS_ENUM } from '@/features/customer/identity/kycModel'
import { useKycStore } from '@/features/customer/identity/kycStore'
import { useVerificationPolling } from '@/features/kyc/check/useVerificationPolling'

const PENDING: unknown[] = [KYC_STATUS_ENUM.ON_HOLD, KYC_STATUS_ENUM.QUEUED, KYC_STATUS_ENUM.IN_REVIEW]

/** Follows a review while the home is in front: its end changes what the home offers. */
export function useStatusPolling() {
  const kycStatus = useKycStore.use.userKycInfo()?.status
  const cardStatus = useCardOnboardingStore.use.cardOnboardingStatus()
  // After a fresh login it is known only once the home stands.
  useVerificationPolling(PENDING.includes(kycStatus) || cardStatus === CARD_ONBOARDING_STATUS.IN_REVIEW)
}
