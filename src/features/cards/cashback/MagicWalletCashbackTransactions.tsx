import { useMemo } from 'react'
import { DaysList } from '@/features/transactions/components/DaysList'
import { useTransactionGroupsApi } from '@/features/transactions/transactionApi'
import { inOneCard } from '@/features/transactions/transactionLists'
import { showError } from '@/services/messageSheet/showError'
import { namedBackButton } from '@/ui/layout/backButton'
import { PageLayout } from '@/ui/layout/PageLayout'
import { LoadingList } from '@/ui/lists/LoadingList'

/** Everything that was ever paid out of the cashback. */
export function MagicWalletCashbackTransactions() {
  const list = useTransactionGroupsApi({
    filters: { type: 'MAGIC_WALLET_CASHBACK' },
    onErrorHandler: showError,
  })
  const rows = useMemo(() => inOneCard(list.data), [list.data])
  return (
    <PageLayout headerTitle="Cashback Withdrawals" leftButtonProps={namedBackButton} hideFooterExtraSpace>
      {list.isFetching && !list.isFetchingNextPage ? (
        <LoadingList />
      ) : (
        <DaysList
          rows={rows}
          flow="CASHBACK_LIST"
          isLoadingMore={list.isFetchingNextPage}
          hasFailed={list.isError}
          loadMore={list.onEndReached}
          onRefresh={list.refetchTransactionGroups}
        />
      )}
    </PageLayout>
  )
}
