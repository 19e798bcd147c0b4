import { useTriggerAppRating } from '@/features/settings/rating/useTriggerAppRating'
import { useTransactionGroupsApi } from '@/features/transactions/transactionApi'

/** Gives what asks for a rating. Only whoever has been topped up from a bank before is asked. */
export function useRatingAfterTopUp() {
  const { triggerAppRatingFlow } = useTriggerAppRating()
  const { data: topUps } = useTransactionGroupsApi({ filters: { type: 'MAGIC_BANK_ON_RAMP' } })
  return () => {
    if (topUps.some(({ status }) => status === 'COMPLETED')) void triggerAppRatingFlow()
  }
}
