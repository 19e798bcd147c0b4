import { useFocusEffect } from '@react-navigation/native'
import { useCallback } from 'react'
import { KYC_STATUS_ENUM } from '@/features/customer/identity/kycModel'
import { refreshVerification } from './startIdentityCheck'

const POLL_INTERVAL = 3000

const PENDING: unknown[] = [KYC_STATUS_ENUM.ON_HOLD, KYC_STATUS_ENUM.QUEUED, KYC_STATUS_ENUM.IN_REVIEW]

/** Whether the review is still running and needs nothing from the customer. */
export const isReviewPending = (status?: string) => PENDING.includes(status)

/** Refetches the customer's status, now and every few seconds, while a review is pending and the screen is in front. */
export function useVerificationPolling(isPending: boolean) {
  useFocusEffect(
    useCallback(() => {
      if (!isPending) return
      const refetch = () => refreshVerification({ joinsInFlight: true })
      refetch()
      const timer = setInterval(refetch, POLL_INTERVAL)
      return () => clearInterval(timer)
    }, [isPending]),
  )
}
