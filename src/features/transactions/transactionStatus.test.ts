import { expect, it } from 'vitest'
import {
  createMagicBridgeTransactionClientStatusIndexEnum,
  createSellTransactionClientStatusIndexEnum,
  currentStepOf,
  TRANSACTION_CLIENT_STATUS_INDEX,
} from './transactionSteps'
import { statusBadgeOf } from './transactionStatus'
import type { TransactionGroup } from '@/features/customer/transactions/transactionModel'

it.each([
  ['BANK_ON_RAMP', 'WAITING', 'Waiting yellow-60 on yellow-10', 'app-icons/waitingStatus.png'],
  ['BANK_ON_RAMP', 'DECLINED', undefined, undefined],
  ['MAGIC_BANK_ON_RAMP', 'CANCELLED', 'Cancelled grey-60 on grey-20', 'app-icons/cancelledStatus.png'],
  ['MAGIC_BRIDGING', 'CANCELLED', 'Cancelled grey-60 on grey-20', 'app-images/cancledStatus.png'],
  ['MAGIC_BRIDGING', 'FAILED', 'Cancelled grey-60 on grey-20', 'app-icons/cancelledStatus.png'],
  ['MAGIC_WALLET_P2P', 'WAITING', undefined, undefined],
  ['MAGIC_WALLET_DEPOSIT', 'CANCELLED', 'Cancelled grey-60 on grey-20', 'app-icons/magicCancelledStatus.png'],
  [
    'MAGIC_WALLET_CASHBACK',
    'CANCELLED',
    'Cancelled grey-60 on grey-20',
    'app-icons/magicCancelledStatus.png',
  ],
  ['MAGIC_YIELD_DEPOSIT', 'CANCELLED', 'Cancelled red-60 on red-10', 'app-icons/magicCancelledStatus.png'],
  [
    'MAGIC_YIELD_WITHDRAWAL',
    'BLOCKED',
    'Blocked primary-black on primary-white',
    'app-icons/magicCancelledStatus.png',
  ],
  ['MAGIC_EXCHANGE', 'DONE', 'Completed green-60 on green-10', undefined],
  ['CARD_ON_RAMP', 'DONE', undefined, undefined],
] as const)('%s in %s has the badge "%s"', (transactionGroupType, transactionStepsStatus, look, icon) => {
  const badge = statusBadgeOf({ transactionGroupType, transactionStepsStatus })
  expect(badge && `${badge.text} ${badge.badgeTextColor} on ${badge.badgeBackgrounColor}`).toBe(look)
  expect(badge?.iconUrl?.split('/').slice(-2).join('/')).toBe(icon)
})

it('counts the steps that are done, by the names that the server gives them', () => {
  const withSteps = (...steps: [step: string, status?: string][]): TransactionGroup => ({
    transactionSteps: steps.map(([step, status]) => ({ step, status })),
  })
  expect(TRANSACTION_CLIENT_STATUS_INDEX[currentStepOf({})]).toBe(0)
  const group = withSteps(['A', 'COMPLETED'], ['Confirm transfer'], ['Verification by Zorvi', 'COMPLETED'])
  expect(createSellTransactionClientStatusIndexEnum('A')[currentStepOf(group)]).toBe(3)
  expect(createSellTransactionClientStatusIndexEnum('Confirm transfer')['Confirm transfer']).toBe(2)

  const last = 'Deposit in your Zorvi wallet'
  expect(createMagicBridgeTransactionClientStatusIndexEnum('A', last)[last]).toBe(5)
  expect(Object.keys(createMagicBridgeTransactionClientStatusIndexEnum())).not.toContain('undefined')
})
