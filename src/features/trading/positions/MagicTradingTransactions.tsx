import { TransactionsByDay } from '@/features/transactions/list/TransactionsByDay'
import { useRouteParams } from '@/services/navigation/useRouteParams'
import { PageLayout } from '@/ui/layout/PageLayout'
import { LoadingList } from '@/ui/lists/LoadingList'
import { namedBackButton } from '@/ui/layout/backButton'
import { PositionsList } from './PositionsList'
import { useAllPositions } from './useAllPositions'
import { useAllTrades } from './useAllTrades'

/** The full list of the customer's trades or positions. */
export function MagicTradingTransactions() {
  const { type } = useRouteParams<'MAGIC_WALLET_TRADING_TRANSACTIONS'>()
  return type === 'tradingPositions' ? <Positions /> : <Trades />
}

function Trades() {
  const { isLoadingTransactions, listProps } = useAllTrades()
  return (
    <PageLayout headerTitle="Trading Transactions" leftButtonProps={namedBackButton} hideFooterExtraSpace>
      {isLoadingTransactions ? <LoadingList /> : <TransactionsByDay flow="TRADING_LIST" {...listProps} />}
    </PageLayout>
  )
}

function Positions() {
  const { isLoading, ...listProps } = useAllPositions()
  return (
    <PageLayout headerTitle="Trading Positions" leftButtonProps={namedBackButton} hideFooterExtraSpace>
      {isLoading ? <LoadingList /> : <PositionsList {...listProps} />}
    </PageLayout>
  )
}
