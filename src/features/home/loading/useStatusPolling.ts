import { useFocusEffect } from '@react-navigation/native'
import { useCallback } from 'react'
import { useCardOnboardingStore } from '@/features/customer/cards/cardOnboardingStore'
import { CARD_ONBOARDING_STATUS } from '@/features/customer/cards/cardModel'
import { KYC_STATUS_ENUM } from '@/features/customer/identity/kycModel'
import { useKycStore } from '@/features/customer/identity/kycStore'
import { refreshVerification } from '@/features/kyc/check/startIdentityCheck'

const EVERY = 3000

const PENDING: unknown[] = [KYC_STATUS_ENUM.ON_HOLD, KYC_STATUS_ENUM.QUEUED, KYC_STATUS_ENUM.IN_REVIEW]

const isCardPending = () =>
  useCardOnboardingStore.getState().cardOnboardingStatus === CARD_ONBOARDING_STATUS.IN_REVIEW

const isPending = () => PENDING.includes(useKycStore.getState().userKycInfo?.status) || isCardPending()

/** Follows a review while the home is in front: its end changes what the home offers. */
export function useStatusPolling() {
  const kycStatus = useKycStore.use.userKycInfo()?.status
  // After a fresh login it is known only once the home stands.
  const isCardInReview =
    useCardOnboardingStore.use.cardOnboardingStatus() === CARD_ONBOARDING_STATUS.IN_REVIEW

  useFocusEffect(
    useCallback(() => {
      let timer: ReturnType<typeof setTimeout> | undefined
      const ask = () => {
        if (!isPending()) return
        refreshVerification({ isPoll: true })
        timer = setTimeout(ask, EVERY)
      }
      ask()
      return () => clearTimeout(timer)
      // oxlint-disable-next-line react-hooks/exhaustive-deps -- with a new status it begins anew
    }, [kycStatus, isCardInReview]),
  )
}
