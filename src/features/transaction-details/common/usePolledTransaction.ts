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

interface ShownGroupOptions {
  /** What only the opener knows outlives the answers: the list in which the transaction stood. */
  keepsParams?: boolean
}

/**
 * The transaction that a details page shows: at first as whoever opened the page holds it, then as the server tells
 * it every two seconds until it is completed. Whenever it has got further, the page returns to its top.
 */
export function usePolledTransaction({ keepsParams = false }: ShownGroupOptions = {}) {
  const params = useRouteParams<'TRANSACTION_DETAILS'>()
  const [transactionInfo, setTransactionInfo] = useState(params)
  const scrollViewRef = useRef<ScrollView>(null)
  const refreshMoney = useRefreshMoney()

  function take(answer?: TransactionGroup | null) {
    if (!answer) return
    const hasMoved = progressOf(answer) !== progressOf(transactionInfo)
    if (hasMoved) {
      scrollViewRef.current?.scrollTo({ y: 0, animated: true })
      refreshMoney()
    }
    setTransactionInfo(keepsParams ? { ...params, ...answer } : answer)
  }

  const { refetch } = useTransactionDetailsApi({
    id: transactionInfo.id,
    onSuccessHandler: take,
    onErrorHandler: useThrottledError(),
  })

  return { params, transactionInfo, scrollViewRef, currentStep: currentStepOf(transactionInfo), refetch }
}
