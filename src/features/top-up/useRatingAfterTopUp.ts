import { useTriggerAppRating } from '@/features/settings/rating/useTriggerAppRating'
import { useTransactionGroupsApi } from '@/features/transactions/transactionApi'

/**
 * Returns a function that asks for an app rating. It only asks customers who have completed a top-up by bank before.
 */
export function useRatingAfterTopUp() {
  const { triggerAppRatingFlow } = useTriggerAppRating()
  const { data: topUps } = useTransactionGroupsApi({ filters: { type: 'MAGIC_BANK_ON_RAMP' } })
  return () => {
    if (topUps.some(({ status }) => status === 'COMPLETED')) void triggerAppRatingFlow()
  }
}
