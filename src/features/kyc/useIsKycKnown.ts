import { useUserKycApi } from '@/features/customer/identity/kycApi'
import { useKycStore } from '@/features/customer/identity/kycStore'
import { useUntilTold } from '@/services/query/useUntilTold'
import { useKycGuard } from './useKycGuard'

/** For a page that can do nothing without the identity record: where the home was refused, it is asked for until told. */
export function useIsKycKnown(onErrorHandler?: (error: unknown) => unknown) {
  const { isKycKnown } = useKycGuard()
  useUserKycApi({
    enabled: !isKycKnown,
    refetchInterval: useUntilTold(),
    onSuccessHandler: userKycInfo => useKycStore.setState({ userKycInfo, isFetched: true }),
    onErrorHandler,
  })
  return isKycKnown
}
