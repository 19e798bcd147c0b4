import type { Account, Movement, TransactionDetails } from '../core/state'
import { groupAt } from './courses'
import { TRANSACTION_TAKES } from './ledger'
import { addTransaction, cancelOrder, transactionOf } from './transactions'

/**
 * The customer's transfer comes at that time. What is paid with is gone then, and what was ordered is there in the end.
 * Told again, the order starts at the new time, with the movement that it has.
 */
export function startOrder(account: Account, orderId: string, startsAt: number, given?: Movement) {
  const order = account.transactions.find(({ id }) => id === orderId)!
  order.course = { startsAt, takes: TRANSACTION_TAKES, ending: 'DONE' }
  const known = account.ledger.find(entry => entry.orderId === orderId)
  const moved = given ?? known
  account.ledger = account.ledger.filter(entry => entry !== known)
  if (!moved) return
  const from = moved.amount.startsWith('-') ? startsAt : startsAt + TRANSACTION_TAKES
  account.ledger.push({ ...moved, from, orderId })
}

/** An order waits for the customer's own transfer. Of each kind only one can: the new one takes the other's place. */
export function placeOrder(account: Account, details: TransactionDetails, now: number) {
  for (const older of account.transactions) {
    const isOfThisKind = older.transactionGroupType === details.transactionGroupType
    if (isOfThisKind && groupAt(older, now).transactionStepsStatus === 'WAITING') {
      cancelOrder(account, older.id, now)
    }
  }
  return addTransaction(account, details, now, { startsAt: undefined })
}

/** A transfer from another wallet has been seen. It pays one order, however often it is told. */
export function payOrder(
  account: Account,
  { txId, transactionGroupId }: { txId: string; transactionGroupId: string },
  now: number,
) {
  const group = transactionOf(account, transactionGroupId, now)
  const isKnown = account.transactions.some(({ onchainTransactionHash }) => onchainTransactionHash === txId)
  if (isKnown || group.transactionStepsStatus !== 'WAITING') return
  const order = account.transactions.find(({ id }) => id === transactionGroupId)!
  order.onchainTransactionHash = txId
  const isTopUp = group.transactionGroupType === 'MAGIC_BRIDGING'
  const assetId = isTopUp && group.secondaryAmountAsset?.id
  startOrder(
    account,
    transactionGroupId,
    now,
    assetId ? { assetId, amount: group.secondaryAmount ?? '0' } : undefined,
  )
}
