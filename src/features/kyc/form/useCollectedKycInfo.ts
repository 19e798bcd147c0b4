import type { CollectedKycInfo } from '@/features/customer/identity/kycModel'
import { isRecord } from '@/services/navigation/isRecord'
import { useRouteParams } from '@/services/navigation/useRouteParams'

/**
 * The data that the customer entered in the previous steps. Undefined if a link opened the screen, because a link can't
 * contain this object.
 */
export function useCollectedKycInfo<Info extends CollectedKycInfo>(): Info | undefined {
  const { collectedKycInfo } = useRouteParams<'ADD_GENDER'>()
  return isRecord(collectedKycInfo) ? (collectedKycInfo as Info) : undefined
}
