import { useFocusEffect } from '@react-navigation/native'
import { useCallback } from 'react'
import { KYC_STATUS_ENUM } from '@/features/customer/identity/kycModel'
import { refreshVerification } from './startIdentityCheck'

const EVERY = 3000

const PENDING: unknown[] = [KYC_STATUS_ENUM.ON_HOLD, KYC_STATUS_ENUM.QUEUED, KYC_STATUS_ENUM.IN_REVIEW]

/** Whether the review is still running and needs nothing from the customer. */
export const isReviewPending = (status?: string) => PENDING.includes(status)

/** Refetches the customer's status, now and every few seconds, while a review is pending and the screen is in front. */
export function useVerificationPolling(isNewsAwaited: boolean) {
  useFocusEffect(
    useCallback(() => {
      if (!isNewsAwaited) return
      const ask = () => refreshVerification({ joinsInFlight: true })
      ask()
      const timer = setInterval(ask, EVERY)
      return () => clearInterval(timer)
    }, [isNewsAwaited]),
  )
}
