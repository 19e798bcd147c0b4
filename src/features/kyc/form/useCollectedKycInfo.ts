import type { CollectedKycInfo } from '@/features/customer/identity/kycModel'
import { useRouteParams } from '@/services/navigation/useRouteParams'

/** What the steps before have collected. A link opens a step without it, or with a text in its place. */
export function useCollectedKycInfo<Info extends CollectedKycInfo>(): Info | undefined {
  const { collectedKycInfo } = useRouteParams<'ADD_GENDER'>()
  return typeof collectedKycInfo === 'object' ? (collectedKycInfo as Info) : undefined
}
