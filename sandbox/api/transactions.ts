import { randomUUID } from 'node:crypto'
import { Hono } from 'hono'
import { number, object } from 'yup'
import type { TransactionGroup } from '@/features/customer/transactions/transactionModel'
import { accountOf } from '../core/accounts'
import { respond, notFound, queryOf, Refusal } from '../core/responses'
import { shortText } from '../core/fields'
import type { Sandbox } from '../core/sandbox'
import type { Account, Course, Transaction, TransactionDetails } from '../core/state'
import { groupAt } from './courses'
import { TRANSACTION_TAKES } from './ledger'

export function addTransaction(
  account: Account,
  details: TransactionDetails,
  now: number,
  course: Partial<Course> = {},
): Transaction {
  const transaction = {
    ...details,
    id: randomUUID(),
    createdAt: new Date(now).toISOString(),
    course: { startsAt: now, takes: TRANSACTION_TAKES, ending: 'DONE' as const, ...course },
  }
  account.transactions.push(transaction)
  return transaction
}

function findTransaction(account: Account, id: string): Transaction {
  const found = account.transactions.find(transaction => transaction.id === id)
  if (!found) throw notFound('This transaction')
  return found
}

/** The transaction with its current status and steps. */
export const transactionOf = (account: Account, id: string, now: number): TransactionGroup =>
  groupAt(findTransaction(account, id), now)

/** Only an order that still waits for the customer's transfer can be cancelled. */
export function cancelOrder(account: Account, id: string, now: number) {
  const order = findTransaction(account, id)
  if (groupAt(order, now).transactionStepsStatus !== 'WAITING') {
    throw new Refusal(409, 'This order can no longer be cancelled', { code: 'conflict' })
  }
  order.course = { startsAt: now, takes: 0, ending: 'CANCELLED' }
  account.ledger = account.ledger.filter(({ orderId }) => orderId !== id)
}

/**
 * The customer's own wallet takes part in every transaction whose type begins with `MAGIC_`. A linked wallet takes
 * part in those that contain its id.
 */
function concernsWallet({ wallet }: Account, group: TransactionGroup, walletId: string) {
  if (walletId === wallet?.walletId) return group.transactionGroupType!.startsWith('MAGIC_')
  const { sourceWallet, destinationWallet, sourceCryptoWallet } = group
  return [sourceWallet, destinationWallet, sourceCryptoWallet].some(linked => linked?.id === walletId)
}

const listQuery = object({
  page: number().integer().min(0).default(0),
  size: number().integer().min(1).max(100).default(10),
  walletId: shortText(),
  type: shortText(),
  cardId: shortText(),
  poolId: shortText(),
})

export function transactionsApi(sandbox: Sandbox) {
  const api = new Hono()

  api.get('/group/list', async c => {
    const account = accountOf(c, sandbox)
    const { page, size, walletId, type, cardId, poolId } = await queryOf(c, listQuery)
    const found = account.transactions
      .filter(
        transaction =>
          // The deployment of the wallet has no type. It moves no money, so it is not listed.
          transaction.transactionGroupType !== undefined &&
          (walletId === undefined || concernsWallet(account, transaction, walletId)) &&
          (type === undefined || transaction.transactionGroupType === type) &&
          (cardId === undefined || transaction.cardId === cardId) &&
          (poolId === undefined || transaction.poolId === poolId),
      )
      .sort((one, other) => other.createdAt.localeCompare(one.createdAt))
    const shown = found.slice(page * size, (page + 1) * size)
    return respond(
      c,
      shown.map(transaction => groupAt(transaction, sandbox.now())),
    )
  })

  api.get('/by/group/:id', c =>
    respond(c, transactionOf(accountOf(c, sandbox), c.req.param('id'), sandbox.now())),
  )
  return api
}
