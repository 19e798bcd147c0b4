import type { TransactionStep } from '@/features/customer/transactions/transactionModel'
import { DRAFTED, type StepIndex } from '@/features/transactions/transactionSteps'

/**
 * For an exchange or a trade, the server names all steps. Steps after the first `count` are left out, because the page
 * has no rows for them.
 */
const indexOfFirst =
  (count: number) =>
  (steps: readonly TransactionStep[] = []): StepIndex => {
    if (!Array.isArray(steps)) throw new Error('Steps must be an array of strings')
    const named = steps.slice(0, count).map(({ step }, index) => [step, index + 1] as const)
    return Object.fromEntries([[DRAFTED, 0], ...named.filter(([step]) => step !== undefined)])
  }

export const createExchangeTransactionClientStatusIndexEnum = indexOfFirst(4)
export const createTradingTransactionClientStatusIndexEnum = indexOfFirst(2)
