import { useMemo, useState } from 'react'
import { useAssetsStore } from '@/features/customer/home/assetsStore'
import type { TransactionGroup } from '@/features/customer/transactions/transactionModel'
import { showError } from '@/services/messageSheet/showError'
import { useToday } from '@/ui/format/useToday'
import { pagingOf, useTransactionGroupsApi } from '../transactionApi'
import { searchTransactions } from './searchTransactions'
import { groupByDay, type TransactionListRow } from './transactionLists'

const transactionsIn = (rows: TransactionListRow[]) =>
  rows.flatMap(row => (row.type === 'item' ? [row.data] : []))

const searchRows = (rows: TransactionListRow[], text: string) =>
  searchTransactions(transactionsIn(rows), text, useAssetsStore.getState())

export function useTransfersList() {
  const [searchText, setSearchText] = useState('')
  /** Null while nothing has been loaded that could be searched. */
  const [found, setFound] = useState<TransactionGroup[] | null>(null)
  const list = useTransactionGroupsApi({ sortAsSections: true, onErrorHandler: showError })

  /** Searches what is loaded now. Pages that come later count from the next letter on. */
  function search(text: string) {
    setSearchText(text)
    setFound(list.page > 0 ? searchRows(list.data, text) : null)
  }
  // Whoever types before the first page is there finds in that one.
  if (searchText && !found && list.page > 0) setFound(searchRows(list.data, searchText))

  const today = useToday()
  const foundRows = useMemo(() => groupByDay(found ?? [], today), [found, today])

  return {
    searchText,
    search,
    rows: searchText ? foundRows : list.data,
    isLoading: list.hasPlaceholders,
    /** Nobody knows whether there are any. */
    isNotLoaded: list.page === 0,
    paging: pagingOf(list),
  }
}
