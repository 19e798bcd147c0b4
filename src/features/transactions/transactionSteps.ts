import type { TransactionGroup, TransactionType } from '@/features/customer/transactions/transactionModel'
import type { IconName } from '@/ui/primitives/Icon'

/** The name of the current step while no step is completed. */
export const DRAFTED = 'DRAFTED'

/** Maps the name of the last completed step to the number of completed rows in the step list. */
export type StepIndex = Readonly<Record<string, number>>

/** For a purchase or a top-up by bank transfer. */
export const TRANSACTION_CLIENT_STATUS_INDEX: StepIndex = {
  [DRAFTED]: 0,
  'Transfer Initiated': 1,
  'Received Transfer': 2,
  'Verification by Zorvi': 3,
  'Crypto Deposited': 4,
}

/** If two entries have the same name, the later one wins. An entry without a name is left out. */
const indexOf = (entries: [name: string | undefined, index: number][]): StepIndex =>
  Object.fromEntries(entries.filter(([name]) => name !== undefined))

/** For a sale with a payout to a bank account. The server names the first step. */
export const createSellTransactionClientStatusIndexEnum = (firstStep?: string) =>
  indexOf([
    [DRAFTED, 0],
    [firstStep, 1],
    ['Confirm transfer', 2],
    ['Verification by Zorvi', 3],
    ['Send bank transfer', 4],
  ])

/** For a top-up from a linked wallet. The server names the first and the fourth step. */
export const createMagicBridgeTransactionClientStatusIndexEnum = (firstStep?: string, fourthStep?: string) =>
  indexOf([
    [DRAFTED, 0],
    [firstStep, 1],
    ['Confirm transfer', 2],
    ['Verification by Zorvi', 3],
    [fourthStep, 4],
    ['Deposit in your Zorvi wallet', 5],
  ])

/** The name of the last completed step, in the order of the steps and not of their dates. */
export const currentStepOf = ({ transactionSteps }: TransactionGroup) =>
  transactionSteps?.findLast(({ status }) => status === 'COMPLETED')?.step ?? DRAFTED

export interface TransactionSource {
  icon: IconName
  title: string
  eta: string
}

const bankTransfer: TransactionSource = {
  icon: 'landmark',
  title: 'Manual bank transfer',
  eta: 'Arrives in a few minutes',
}

/** The payment method of a bank order. It is shown above the payment details. */
export const TRANSACTION_SOURCE_MAPPING = {
  BANK_ON_RAMP: bankTransfer,
  BANK_OFF_RAMP: bankTransfer,
  MAGIC_BANK_ON_RAMP: bankTransfer,
} satisfies Partial<Record<TransactionType, TransactionSource>>
