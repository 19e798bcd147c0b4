import type {
  TransactionGroup,
  TransactionStep,
  TransactionType,
} from '@/features/customer/transactions/transactionModel'
import type { Course, Transaction } from '../core/state'

const bankTransfer = ['Transfer Initiated', 'Received Transfer', 'Verification by Zorvi', 'Crypto Deposited']

/**
 * The steps of each type of transaction in their order, by the names that the app knows. Some types have no steps.
 */
const STEPS: Record<TransactionType, string[] | undefined> = {
  BANK_ON_RAMP: bankTransfer,
  MAGIC_BANK_ON_RAMP: bankTransfer,
  BANK_OFF_RAMP: ['Transfer crypto', 'Confirm transfer', 'Verification by Zorvi', 'Send bank transfer'],
  MAGIC_BRIDGING: [
    'Transfer crypto',
    'Confirm transfer',
    'Verification by Zorvi',
    'Bridge to Arbitrum',
    'Deposit in your Zorvi wallet',
  ],
  MAGIC_WALLET_DEPOSIT: ['Transfer Initiated', 'Received Transfer', 'Crypto Deposited'],
  MAGIC_WALLET_WITHDRAW: ['Confirming transfer', 'Deposit in external wallet'],
  MAGIC_YIELD_DEPOSIT: ['Confirming deposit', 'Deposit in your Zorvi Vault'],
  MAGIC_YIELD_WITHDRAWAL: ['Confirming withdrawal', 'Deposit in your Zorvi Wallet'],
  MAGIC_EXCHANGE: [
    'Exchange started',
    'Transfer confirmed',
    'Exchange completed',
    'Deposit in your Zorvi wallet',
  ],
  MAGIC_TRADE: ['Trade confirmed', 'Deposit in your Zorvi wallet'],
  CARD_ON_RAMP: undefined,
  MAGIC_WALLET_P2P: undefined,
  MAGIC_WALLET_CARD_PAYMENT: undefined,
  MAGIC_WALLET_CASHBACK: undefined,
}

type Outcome = Pick<TransactionGroup, 'status' | 'transactionStepsStatus'>

const OUTCOMES: Record<Course['ending'], Outcome> = {
  DONE: { status: 'COMPLETED', transactionStepsStatus: 'DONE' },
  CANCELLED: { status: 'CANCELLED', transactionStepsStatus: 'CANCELLED' },
  EXPIRED: { status: 'EXPIRED', transactionStepsStatus: 'CANCELLED' },
  BLOCKED: { status: 'REJECTED', transactionStepsStatus: 'BLOCKED' },
  DECLINED: { status: 'REJECTED', transactionStepsStatus: 'DECLINED' },
  FAILED: { status: 'REJECTED', transactionStepsStatus: 'FAILED' },
  REVERTED: { status: 'EXPIRED', transactionStepsStatus: 'REVERTED' },
}

export const ENDINGS = Object.keys(OUTCOMES) as Course['ending'][]

function outcomeAt({ startsAt, takes, ending }: Course, now: number): Outcome {
  if (startsAt === undefined || now < startsAt)
    return { status: 'PENDING', transactionStepsStatus: 'WAITING' }
  if (now < startsAt + takes) return { status: 'PENDING', transactionStepsStatus: 'PROCESSING' }
  return OUTCOMES[ending]
}

/**
 * The steps complete one after the other, the last one at the end of the transaction. If the transaction does not
 * succeed, no step completes.
 */
function stepsAt(names: string[], { startsAt = Infinity, takes, ending }: Course, now: number) {
  return names.map((step, index): TransactionStep => {
    const doneAt = startsAt + (takes * (index + 1)) / names.length
    const isDone = ending === 'DONE' && now >= doneAt
    return isDone
      ? { step, status: 'COMPLETED', date: new Date(doneAt).toISOString() }
      : { step, status: 'PENDING' }
  })
}

/** The transaction as the backend describes it at a given time. */
export function groupAt({ course, ...group }: Transaction, now: number): TransactionGroup {
  const outcome = outcomeAt(course, now)
  const names = STEPS[group.transactionGroupType!]
  const isOver = outcome.status !== 'PENDING'
  // An order that waits or was cancelled has not been paid, so it has no details of a payment.
  const isPaid = !['WAITING', 'CANCELLED'].includes(outcome.transactionStepsStatus!)
  return {
    ...group,
    ...outcome,
    ...(!isPaid && { onchainTransactionHash: undefined, iban: undefined, senderFullName: undefined }),
    // The cashback is not decided before the payment is completed.
    cashback: isOver ? group.cashback : undefined,
    updatedAt: isOver ? new Date(course.startsAt! + course.takes).toISOString() : group.createdAt,
    ...(names && { transactionSteps: stepsAt(names, course, now) }),
  }
}
