import { useUserKycApi } from '@/features/customer/identity/kycApi'
import { useKycStore } from '@/features/customer/identity/kycStore'
import { usePollUntilLoaded } from '@/services/query/usePollUntilLoaded'
import { useKycGuard } from './useKycGuard'

/** For a page that can do nothing without the identity record: where the home was refused, it is asked for until told. */
export function useIsKycLoaded(onErrorHandler?: (error: unknown) => unknown) {
  const { isKycLoaded } = useKycGuard()
  useUserKycApi({
    enabled: !isKycLoaded,
    refetchInterval: usePollUntilLoaded(),
    onSuccessHandler: userKycInfo => useKycStore.setState({ userKycInfo, isFetched: true }),
    onErrorHandler,
  })
  return isKycLoaded
}
