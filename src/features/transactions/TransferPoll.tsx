import { useIsFocused } from '@react-navigation/native'
import { useQueryClient } from '@tanstack/react-query'
import { useRef } from 'react'
import type { TransactionGroup } from '@/features/customer/transactions/transactionModel'
import { useTransactionDetailsApi } from './transactionApi'
import { isUnpaidOrder } from './transferToPoll'
import { refreshMoney } from './useRefreshMoney'

/** In milliseconds. */
const EVERY = 2000
const EVERY_WHILE_UNPAID = 10_000

/** For the same progress: the list of some backends may never tell what the details do. */
const MOST_REFETCHES = 5

const progressOf = ({ status, transactionStepsStatus }: TransactionGroup) =>
  [status, transactionStepsStatus].join()

/**
 * Polls a transfer of a list while the screen is in front, and refetches balances and lists once it has got further than
 * the list shows. It draws nothing: as a hook it would render the whole screen again whenever another one covers it.
 */
export function TransferPoll({ transfer }: { transfer: TransactionGroup }) {
  const isFocused = useIsFocused()
  const client = useQueryClient()
  const refetched = useRef({ progress: '', times: 0 })
  useTransactionDetailsApi({
    id: transfer.id,
    enabled: isFocused,
    refetchInterval: isFocused && (isUnpaidOrder(transfer) ? EVERY_WHILE_UNPAID : EVERY),
    onSuccessHandler(group) {
      if (!isFocused || !group || progressOf(group) === progressOf(transfer)) return
      const progress = [transfer.id, progressOf(group)].join()
      const times = refetched.current.progress === progress ? refetched.current.times + 1 : 1
      refetched.current = { progress, times }
      // The home fetches its list on demand only.
      if (times <= MOST_REFETCHES) refreshMoney(client, true)
    },
  })
  return null
}
