import { useUserKycApi } from '@/features/customer/identity/kycApi'
import { isKycLoaded, useKycStore } from '@/features/customer/identity/kycStore'
import { usePollUntilLoaded } from '@/services/query/usePollUntilLoaded'

/**
 * For a page that shows the KYC record. Returns false while the first request is in flight. If it fails, the page shows
 * what it shows without a record, and this hook polls until the record has loaded.
 */
export function useIsKycLoaded(onErrorHandler?: (error: unknown) => unknown) {
  const isLoaded = useKycStore(isKycLoaded)
  const { isFetched } = useUserKycApi({
    enabled: !isLoaded,
    refetchInterval: usePollUntilLoaded(),
    onSuccessHandler: userKycInfo => useKycStore.setState({ userKycInfo, isFetched: true }),
    onErrorHandler,
  })
  return isLoaded || isFetched
}
