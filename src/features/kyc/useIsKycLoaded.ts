import { useUserKycApi } from '@/features/customer/identity/kycApi'
import { useKycStore } from '@/features/customer/identity/kycStore'
import { usePollUntilLoaded } from '@/services/query/usePollUntilLoaded'
import { useKycGuard } from './useKycGuard'

/** For a page that needs the KYC record. If the home screen failed to load it, this hook polls until it has loaded. */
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
