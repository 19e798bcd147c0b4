import type { TransactionGroup } from '@/features/customer/transactions/transactionModel'

const finalStatuses: (string | undefined)[] = ['DONE', 'DECLINED', 'REVERTED']

export type CashbackState =
  | { type: 'pending' }
  | { type: 'notApplicable' }
  | { type: 'given'; amount: string; isLessThanDeserved: boolean }

/** The cashback of a card payment. Undefined if the payment is not eligible, or was declined or reverted. */
export function cashbackStateOf(group: TransactionGroup): CashbackState | undefined {
  const { isCashbackEligible, transactionStepsStatus: status, cashback } = group
  if (!isCashbackEligible) return undefined
  if (status !== 'DONE') return cashback || finalStatuses.includes(status) ? undefined : { type: 'pending' }
  if (!cashback || cashback.amountGiven === '0') return { type: 'notApplicable' }
  const { amountGiven: amount, amountDeserved } = cashback
  if (!amount) return undefined
  return { type: 'given', amount, isLessThanDeserved: Number(amount) !== Number(amountDeserved ?? amount) }
}
