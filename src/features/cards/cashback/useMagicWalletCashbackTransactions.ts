import { useMemo } from 'react'
import { inOneCard } from '@/features/transactions/list/transactionLists'
import { pagingOf, useTransactionGroupsApi } from '@/features/transactions/transactionApi'
import { showError } from '@/services/messageSheet/showError'

export function useMagicWalletCashbackTransactions() {
  const list = useTransactionGroupsApi({
    filters: { type: 'MAGIC_WALLET_CASHBACK' },
    onErrorHandler: showError,
  })
  const transactionsList = useMemo(() => inOneCard(list.data), [list.data])
  return {
    transactionsList,
    isLoadingTransactions: list.hasPlaceholders,
    listProps: pagingOf(list),
  }
}
