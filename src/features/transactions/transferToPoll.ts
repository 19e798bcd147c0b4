import {
  TransactionGroupStatus,
  type TransactionGroup,
} from '@/features/customer/transactions/transactionModel'

/** An order that still waits for the customer's money, perhaps for days. */
export const isUnpaidOrder = ({ transactionStepsStatus: status }: TransactionGroup) =>
  status === 'WAITING' || status === 'DRAFTED'

/**
 * The transfer of a list that changes the balances next. Card payments are left out: their money has already gone, and
 * merchants take days to claim it.
 */
export function transferToPoll(groups: readonly TransactionGroup[]) {
  const pending = groups.filter(
    ({ status, transactionGroupType: type }) =>
      status === TransactionGroupStatus.PENDING && type !== 'MAGIC_WALLET_CARD_PAYMENT',
  )
  return pending.find(group => !isUnpaidOrder(group)) ?? pending[0]
}
