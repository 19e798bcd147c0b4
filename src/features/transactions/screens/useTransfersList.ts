/*
 * Joins the paged list of transactions with a text search over the rows that are already loaded.
 * `search` stores the text together with its result, and the returned rows are that result, or the
 * whole list while the text is empty.
 */
import { useState } from 'react'
import { useAssetsStore } from '@/features/home/assetsStore'
import { showError } from '@/services/messageSheet/showError'
import { searchTransactions } from '../searchTransactions'
import { useTransactionGroupsApi } from '../transactionApi'
import { inDays, type TransactionListRow } from '../transactionLists'

/**
 * Drops the day headers, because the search takes plain transactions. `inDays` then makes new
 * headers for what was found.
 */
const transactionsIn = (rows: TransactionListRow[]) =>
  rows.flatMap(row => (row.type === 'item' ? [row.data] : []))

export function useTransfersList() {
  const [searchText, setSearchText] = useState('')
  const [found, setFound] = useState<TransactionListRow[]>([])
  const list = useTransactionGroupsApi({ sortAsSections: true, onErrorHandler: showError })

  /** Searches what is loaded now. Pages that come later count from the next letter on. */
  function search(text: string) {
    setSearchText(text)
    setFound(inDays(searchTransactions(transactionsIn(list.data), text, useAssetsStore.getState())))
  }

  // `isLoading` leaves out the loading of a further page, so it and `isLoadingMore` are not true
  // together.
  return {
    searchText,
    search,
    rows: searchText ? found : list.data,
    isLoading: list.isFetching && !list.isFetchingNextPage,
    isLoadingMore: list.isFetchingNextPage,
    hasFailed: list.isError,
    loadMore: list.onEndReached,
    refresh: list.refetchTransactionGroups,
  }
}
