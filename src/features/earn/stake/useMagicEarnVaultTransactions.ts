import { useMemo } from 'react'
import { inOneCard } from '@/features/transactions/list/transactionLists'
import { pagingOf, useTransactionGroupsApi } from '@/features/transactions/transactionApi'
import { showError } from '@/services/messageSheet/showError'
import { namedBackButton } from '@/ui/layout/backButton'
import { useChosenPool } from '../choosePool'

export function useMagicEarnVaultTransactions() {
  const { id: poolId } = useChosenPool()
  const list = useTransactionGroupsApi({ filters: { poolId }, size: 10, onErrorHandler: showError })
  const rows = useMemo(() => inOneCard(list.data), [list.data])
  return {
    headerTitle: 'Transactions',
    leftButtonProps: namedBackButton,
    isLoadingTransactions: list.hasPlaceholders,
    listProps: {
      rows,
      ...pagingOf(list),
    },
  }
}
