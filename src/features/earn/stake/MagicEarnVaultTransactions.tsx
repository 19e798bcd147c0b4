import { useMagicWalletStore } from '@/features/customer/wallet/walletStore'
import { TransactionsByDay } from '@/features/transactions/list/TransactionsByDay'
import { PageLayout } from '@/ui/layout/PageLayout'
import { LoadingList } from '@/ui/lists/LoadingList'
import { GoBack } from '@/ui/screens/GoBack'
import { useMagicEarnVaultTransactions } from './useMagicEarnVaultTransactions'

/** All deposits into the chosen pool and withdrawals from it. */
export function MagicEarnVaultTransactions() {
  const poolId = useMagicWalletStore.use.earnState().pool?.id
  // Without a pool id, the request would load all transactions of the wallet.
  return poolId ? <Transactions /> : <GoBack />
}

function Transactions() {
  const { headerTitle, leftButtonProps, isLoadingTransactions, listProps } = useMagicEarnVaultTransactions()
  return (
    <PageLayout headerTitle={headerTitle} leftButtonProps={leftButtonProps} hideFooterExtraSpace>
      {isLoadingTransactions ? <LoadingList /> : <TransactionsByDay flow="VAULT_LIST" {...listProps} />}
    </PageLayout>
  )
}
