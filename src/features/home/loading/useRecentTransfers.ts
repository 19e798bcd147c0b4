import { useEffect, useEffectEvent, useRef } from 'react'
import { useTransactionGroupsApi } from '@/features/transactions/transactionApi'
import { useScreenNavigation } from '@/services/navigation/useScreenNavigation'

const RETRY_INTERVAL = 5000

/** The transfers of one wallet. After a failure the request is repeated until the first page has loaded. */
export function useRecentTransfers(
  walletId: string | null | undefined,
  showFailure: (error: unknown) => unknown,
) {
  const { isInFront } = useScreenNavigation()
  /** Only the first failure shows an error. The automatic retries show none, so as not to disturb the customer. */
  const isQuiet = useRef(false)
  const list = useTransactionGroupsApi({
    filters: { walletId },
    enabled: false,
    onErrorHandler: error => !isQuiet.current && showFailure(error),
  })

  function reload() {
    isQuiet.current = false
    list.refetchTransactionGroups()
  }
  const retry = useEffectEvent(() => {
    if (!isInFront()) return
    reload()
    isQuiet.current = true
  })
  const isNotLoaded = list.page === 0
  const hasLoadFailed = list.isError && isNotLoaded
  useEffect(() => {
    if (!hasLoadFailed) return
    const timer = setInterval(() => retry(), RETRY_INTERVAL)
    return () => clearInterval(timer)
  }, [hasLoadFailed])

  return { transfers: list.data, isNotLoaded, isFetching: list.isFetching, reload }
}
