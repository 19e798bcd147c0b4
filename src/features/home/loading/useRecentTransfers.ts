import { useEffect, useEffectEvent, useRef } from 'react'
import { useTransactionGroupsApi } from '@/features/transactions/transactionApi'
import { useScreenNavigation } from '@/services/navigation/useScreenNavigation'

const ASK_AGAIN_AFTER = 5000

/** The transfers of one wallet. After a failure the request is repeated until the first page has loaded. */
export function useRecentTransfers(
  walletId: string | null | undefined,
  tellFailure: (error: unknown) => unknown,
) {
  const { isInFront } = useScreenNavigation()
  /** Only the first failure shows an error. The automatic retries show none, so as not to disturb the customer. */
  const isQuiet = useRef(false)
  const list = useTransactionGroupsApi({
    filters: { walletId },
    enabled: false,
    onErrorHandler: error => !isQuiet.current && tellFailure(error),
  })

  function reload() {
    isQuiet.current = false
    list.refetchTransactionGroups()
  }
  const askAgain = useEffectEvent(() => {
    if (!isInFront()) return
    reload()
    isQuiet.current = true
  })
  const isNotLoaded = list.page === 0
  const isRefused = list.isError && isNotLoaded
  useEffect(() => {
    if (!isRefused) return
    const timer = setInterval(() => askAgain(), ASK_AGAIN_AFTER)
    return () => clearInterval(timer)
  }, [isRefused])

  return { transfers: list.data, isNotLoaded, isFetching: list.isFetching, reload }
}
