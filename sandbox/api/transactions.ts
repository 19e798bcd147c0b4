import { randomUUID } from 'node:crypto'
import { Hono } from 'hono'
import type { TransactionGroup } from '@/features/transactions/transactionModel'
import { accountOf } from '../core/accounts'
import { answer, notFound } from '../core/answers'
import type { Sandbox } from '../core/sandbox'
import type { Account, Transaction } from '../core/state'
import { TRANSACTION_TAKES } from './ledger'

export function addTransaction(account: Account, details: TransactionGroup, now: number): Transaction {
  const transaction = {
    ...details,
    id: randomUUID(),
    createdAt: new Date(now).toISOString(),
    doneAt: now + TRANSACTION_TAKES,
  }
  account.transactions.push(transaction)
  return transaction
}

/** The group as it stands now. */
export function transactionOf(account: Account, id: string, now: number): TransactionGroup {
  const found = account.transactions.find(transaction => transaction.id === id)
  if (!found) throw notFound('This transaction')
  const { doneAt, ...group } = found
  const isDone = now >= doneAt
  return {
    status: isDone ? 'COMPLETED' : 'PENDING',
    transactionStepsStatus: isDone ? 'DONE' : 'PROCESSING',
    updatedAt: isDone ? new Date(doneAt).toISOString() : group.createdAt,
    ...group,
  }
}

export function transactionsApi(sandbox: Sandbox) {
  const api = new Hono()

  api.get('/by/group/:id', c =>
    answer(c, transactionOf(accountOf(c, sandbox), c.req.param('id'), sandbox.now())),
  )
  return api
}
