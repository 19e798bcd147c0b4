import type { TransactionGroup, TransactionType } from '@/features/customer/transactions/transactionModel'
import type { IconName } from '@/ui/primitives/Icon'

/** What stands in place of a step's name while none is done. */
export const DRAFTED = 'DRAFTED'

/** The number of rows of a stepper that are done, by the name of the last step that is. */
export type StepIndex = Readonly<Record<string, number>>

/** Of a purchase or a top-up by bank transfer. */
export const TRANSACTION_CLIENT_STATUS_INDEX: StepIndex = {
  [DRAFTED]: 0,
  'Transfer Initiated': 1,
  'Received Transfer': 2,
  'Verification by Zorvi': 3,
  'Crypto Deposited': 4,
}

/** Where two entries have one name, the later one counts. A missing name makes no entry. */
const indexOf = (entries: [name: string | undefined, index: number][]): StepIndex =>
  Object.fromEntries(entries.filter(([name]) => name !== undefined))

/** Of a sale for a payout to a bank. The server names the first step. */
export const createSellTransactionClientStatusIndexEnum = (firstStep?: string) =>
  indexOf([
    [DRAFTED, 0],
    [firstStep, 1],
    ['Confirm transfer', 2],
    ['Verification by Zorvi', 3],
    ['Send bank transfer', 4],
  ])

/** Of a top-up from a linked wallet. The server names the first and the fourth step. */
export const createMagicBridgeTransactionClientStatusIndexEnum = (firstStep?: string, fourthStep?: string) =>
  indexOf([
    [DRAFTED, 0],
    [firstStep, 1],
    ['Confirm transfer', 2],
    ['Verification by Zorvi', 3],
    [fourthStep, 4],
    ['Deposit in your Zorvi wallet', 5],
  ])

/** The name of the last step that is done, in the order of the steps and not of their dates. */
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

/** How the money of a bank order comes or goes, above its payment details. */
export const TRANSACTION_SOURCE_MAPPING = {
  BANK_ON_RAMP: bankTransfer,
  BANK_OFF_RAMP: bankTransfer,
  MAGIC_BANK_ON_RAMP: bankTransfer,
} satisfies Partial<Record<TransactionType, TransactionSource>>
