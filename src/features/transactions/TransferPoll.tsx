import { useIsFocused } from '@react-navigation/native'
import { useQueryClient } from '@tanstack/react-query'
import { useRef } from 'react'
import type { TransactionGroup } from '@/features/customer/transactions/transactionModel'
import { useTransactionDetailsApi } from './transactionApi'
import { isUnpaidOrder } from './transferToPoll'
import { refreshMoney } from './useRefreshMoney'

/** Poll intervals in milliseconds. */
const POLL_INTERVAL = 2000
const POLL_INTERVAL_WHILE_UNPAID = 10_000

/**
 * How often the same progress can cause a refetch. Without this limit, the refetches would never end if a backend's
 * list doesn't show the progress that the details show.
 */
const MAX_REFETCHES = 5

const progressOf = ({ status, transactionStepsStatus }: TransactionGroup) =>
  [status, transactionStepsStatus].join()

/**
 * Polls one transfer of a list while the screen is in front. When the transfer has got further than the list shows, it
 * refetches the balances and the lists. It is a component that renders nothing, because a hook with `useIsFocused`
 * would render the whole screen again each time another screen covers it.
 */
export function TransferPoll({ transfer }: { transfer: TransactionGroup }) {
  const isFocused = useIsFocused()
  const client = useQueryClient()
  const refetched = useRef({ progress: '', times: 0 })
  useTransactionDetailsApi({
    id: transfer.id,
    enabled: isFocused,
    refetchInterval: isFocused && (isUnpaidOrder(transfer) ? POLL_INTERVAL_WHILE_UNPAID : POLL_INTERVAL),
    onSuccessHandler(group) {
      if (!isFocused || !group || progressOf(group) === progressOf(transfer)) return
      const progress = [transfer.id, progressOf(group)].join()
      const times = refetched.current.progress === progress ? refetched.current.times + 1 : 1
      refetched.current = { progress, times }
      // `true` includes the list of the home screen, which is fetched on demand.
      if (times <= MAX_REFETCHES) refreshMoney(client, true)
    },
  })
  return null
}
