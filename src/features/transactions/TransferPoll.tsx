import { useIsFocused } from '@react-navigation/native'
import { useQueryClient } from '@tanstack/react-query'
import type { TransactionGroup } from '@/features/customer/transactions/transactionModel'
import { useTransactionDetailsApi } from './transactionApi'
import { isUnpaidOrder } from './transferToPoll'
import { refreshMoney } from './useRefreshMoney'

/** In milliseconds. */
const EVERY = 2000
const EVERY_WHILE_UNPAID = 10_000

const progressOf = ({ status, transactionStepsStatus }: TransactionGroup) =>
  [status, transactionStepsStatus].join()

/**
 * Polls a transfer of a list while the screen is in front, and refetches balances and lists once it has got further than
 * the list shows. It draws nothing: as a hook it would render the whole screen again whenever another one covers it.
 */
export function TransferPoll({ transfer }: { transfer: TransactionGroup }) {
  const isFocused = useIsFocused()
  const client = useQueryClient()
  useTransactionDetailsApi({
    id: transfer.id,
    enabled: isFocused,
    refetchInterval: isFocused && (isUnpaidOrder(transfer) ? EVERY_WHILE_UNPAID : EVERY),
    onSuccessHandler(group) {
      if (isFocused && group && progressOf(group) !== progressOf(transfer)) {
        // The home fetches its list on demand only.
        refreshMoney(client, true)
      }
    },
  })
  return null
}
