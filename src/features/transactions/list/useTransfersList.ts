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
  /** The search results. Null until a page has loaded that can be searched. */
  const [found, setFound] = useState<TransactionGroup[] | null>(null)
  const list = useTransactionGroupsApi({ sortAsSections: true, onErrorHandler: showError })

  /** Searches the pages that are loaded now. Pages that load later are searched only when the text changes again. */
  function search(text: string) {
    setSearchText(text)
    setFound(list.page > 0 ? searchRows(list.data, text) : null)
  }
  // The user typed before the first page had loaded, so the search runs when it has.
  if (searchText && !found && list.page > 0) setFound(searchRows(list.data, searchText))

  const today = useToday()
  const foundRows = useMemo(() => groupByDay(found ?? [], today), [found, today])

  return {
    searchText,
    search,
    rows: searchText ? foundRows : list.data,
    isLoading: list.hasPlaceholders,
    /** No page has loaded yet, so the list must not say that there are no transactions. */
    isNotLoaded: list.page === 0,
    paging: pagingOf(list),
  }
}
