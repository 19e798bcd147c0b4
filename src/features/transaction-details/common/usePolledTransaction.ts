import { useRef, useState } from 'react'
import type { ScrollView } from 'react-native'
import type { TransactionGroup } from '@/features/customer/transactions/transactionModel'
import { useTransactionDetailsApi } from '@/features/transactions/transactionApi'
import { currentStepOf } from '@/features/transactions/transactionSteps'
import { useRefreshMoney } from '@/features/transactions/useRefreshMoney'
import { useRouteParams } from '@/services/navigation/useRouteParams'
import { useThrottledError } from '@/ui/messageSheet/useThrottledError'

const progressOf = (group: TransactionGroup) =>
  [group.status, group.transactionStepsStatus, currentStepOf(group)].join()

interface PolledTransactionOptions {
  /**
   * Keeps the route parameters that the response doesn't contain, such as `flow`: the list that the page was opened
   * from.
   */
  keepsParams?: boolean
}

/**
 * The transaction of a details page. At first this is the record in the route parameters. Then the page polls the
 * server every two seconds until the transaction is completed. Each time the transaction makes progress, the page
 * scrolls to the top and refetches the balances and lists.
 */
export function usePolledTransaction({ keepsParams = false }: PolledTransactionOptions = {}) {
  const params = useRouteParams<'TRANSACTION_DETAILS'>()
  const [transactionInfo, setTransactionInfo] = useState(params)
  const scrollViewRef = useRef<ScrollView>(null)
  const refreshMoney = useRefreshMoney()

  function update(response?: TransactionGroup | null) {
    if (!response) return
    const hasProgressed = progressOf(response) !== progressOf(transactionInfo)
    if (hasProgressed) {
      scrollViewRef.current?.scrollTo({ y: 0, animated: true })
      refreshMoney()
    }
    setTransactionInfo(keepsParams ? { ...params, ...response } : response)
  }

  const { refetch } = useTransactionDetailsApi({
    id: transactionInfo.id,
    onSuccessHandler: update,
    onErrorHandler: useThrottledError(),
  })

  return { params, transactionInfo, scrollViewRef, currentStep: currentStepOf(transactionInfo), refetch }
}
