import {
  TransactionGroupStatus,
  type TransactionGroup,
} from '@/features/customer/transactions/transactionModel'

/** The order still waits for the customer's transfer. That can take days. */
export const isUnpaidOrder = ({ transactionStepsStatus: status }: TransactionGroup) =>
  status === 'WAITING' || status === 'DRAFTED'

/**
 * The pending transfer that will change the balances next. Card payments are left out: their money has already left the
 * wallet, and merchants take days to claim it.
 */
export function transferToPoll(groups: readonly TransactionGroup[]) {
  const pending = groups.filter(
    ({ status, transactionGroupType: type }) =>
      status === TransactionGroupStatus.PENDING && type !== 'MAGIC_WALLET_CARD_PAYMENT',
  )
  return pending.find(group => !isUnpaidOrder(group)) ?? pending[0]
}
