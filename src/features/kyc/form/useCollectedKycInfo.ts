import type { CollectedKycInfo } from '@/features/customer/identity/kycModel'
import { isRecord } from '@/services/navigation/isRecord'
import { useRouteParams } from '@/services/navigation/useRouteParams'

/** What the steps before have collected. A link opens a step without it, or with a text in its place. */
export function useCollectedKycInfo<Info extends CollectedKycInfo>(): Info | undefined {
  const { collectedKycInfo } = useRouteParams<'ADD_GENDER'>()
  return isRecord(collectedKycInfo) ? (collectedKycInfo as Info) : undefined
}
