import { TransactionsByDay } from '@/features/transactions/list/TransactionsByDay'
import { namedBackButton } from '@/ui/layout/backButton'
import { PageLayout } from '@/ui/layout/PageLayout'
import { LoadingList } from '@/ui/lists/LoadingList'
import { useMagicWalletCashbackTransactions } from './useMagicWalletCashbackTransactions'

/** All withdrawals of cashback. */
export function MagicWalletCashbackTransactions() {
  const { transactionsList, isLoadingTransactions, listProps } = useMagicWalletCashbackTransactions()
  return (
    <PageLayout headerTitle="Cashback Withdrawals" leftButtonProps={namedBackButton} hideFooterExtraSpace>
      {isLoadingTransactions ? (
        <LoadingList />
      ) : (
        <TransactionsByDay rows={transactionsList} flow="CASHBACK_LIST" {...listProps} />
      )}
    </PageLayout>
  )
}
