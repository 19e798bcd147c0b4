import { useEffect, useEffectEvent, useMemo } from 'react'
import { inOneCard } from '@/features/transactions/list/transactionLists'
import { pagingOf, useTransactionGroupsApi } from '@/features/transactions/transactionApi'
import { showError } from '@/services/messageSheet/showError'
import { useScreenNavigation } from '@/services/navigation/useScreenNavigation'

/** Goes on from the pages that the positions have loaded. */
export function useAllTrades() {
  const { isInFront } = useScreenNavigation()
  const trades = useTransactionGroupsApi({
    filters: { type: 'MAGIC_TRADE' },
    size: 10,
    enabled: false,
    onErrorHandler: error => isInFront() && showError(error),
  })
  const loadFirst = useEffectEvent(() => {
    // Opened by a link there are none.
    if (trades.page === 0) trades.onRefresh()
  })
  useEffect(() => loadFirst(), [])

  const rows = useMemo(() => inOneCard(trades.data), [trades.data])
  return {
    isLoadingTransactions: trades.hasPlaceholders,
    listProps: {
      rows,
      ...pagingOf(trades),
    },
  }
}
