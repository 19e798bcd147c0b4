import { expect, test } from 'vitest'
import {
  allOf,
  amountToRequest,
  noticeOf,
  percentOf,
  proposedDeposit,
  proposedWithdrawal,
  refusalOf,
  shareOf,
  UNKNOWN,
  worthOf,
} from './vaultAmount'

test.each([
  ['10.456', 100, true, '10.45'],
  ['10.45999999999', 100, true, '10.45'],
  ['0.004', 100, true, '0'],
  ['0.1234567', 100, false, '0.12345'],
  ['0.1234567', 50, false, '0.061728'],
  ['1234.5678', 5, true, '61.72'],
])('a share is never more than the balance: %s, %d%%', (balance, percent, isStable, amount) => {
  expect(shareOf(balance, percent, isStable)).toBe(amount)
})

test.each([
  ['123.456789123456', false, 123.45678912],
  ['0.1208181194', false, 0.12081811],
  ['153.749', true, 153.74],
])('all of a stake leaves less than a cent behind: %s', (stake, isStable, requested) => {
  const all = allOf(stake, isStable)
  expect(noticeOf(all, stake, isStable, 'withdrawal')).toBeNull()
  expect(amountToRequest(all, stake, isStable, 'withdrawal')).toBe(requested)
})

test('proposes a fifth of the balance', () => {
  expect([proposedDeposit('0.04', true), proposedDeposit('1234.5678', true)]).toEqual(['0', '246.91'])
  expect(proposedDeposit('0.8', false)).toBe('0.16')
  expect([proposedWithdrawal('1234.5678', true), proposedWithdrawal('0.5', false)]).toEqual([
    '246.91',
    '0.10000000',
  ])
})

test.each([
  ['10.46', '10.456', true, 'deposit', null],
  ['10.47', '10.456', true, 'deposit', 'Max. 10.45'],
  ['0.5', '10.456', true, 'deposit', 'Min. 1'],
  ['5', '0', true, 'deposit', 'Max. 0'],
  ['1234.58', '1234.5678', true, 'withdrawal', 'Max. 1 234.56'],
  ['0.12', '0.1', false, 'withdrawal', 'Max. 0.1'],
  ['0.00001', '0.1', false, 'deposit', null],
] as const)('%s of %s', (amount, balance, isStable, direction, notice) => {
  expect(noticeOf(amount, balance, isStable, direction)).toBe(notice)
})

test.each([
  ['', true, 'Please enter an amount to continue'],
  ['0', true, 'Please enter an amount to continue'],
  ['0.00', false, 'No amount to deposit'],
  ['0.5', true, 'Minimum deposit amount is 1'],
  ['.', true, 'Please enter an amount to continue'],
  ['-5', false, 'Please enter an amount to continue'],
  ['-', false, 'Please enter an amount to continue'],
  ['12.5', true, null],
])('%j is refused without a known balance', (amount, isStable, refusal) => {
  expect(refusalOf(amount, UNKNOWN, isStable, 'deposit')).toBe(refusal)
})

test.each([
  ['10.46', '10.456', true, 'deposit', 10.45],
  // The typed amount equals the balance as displayed, so the whole balance is sent.
  ['0.12346', '0.1234567', false, 'deposit', 0.1234567],
  ['0.12082', '0.1208181194', false, 'withdrawal', 0.12081811],
  ['0.85715', '0.857149', true, 'withdrawal', 0.857149],
] as const)(
  '%s of %s is accepted, and never requests more than the balance',
  (amount, balance, isStable, direction, requested) => {
    expect(refusalOf(amount, balance, isStable, direction)).toBeNull()
    expect(amountToRequest(amount, balance, isStable, direction)).toBe(requested)
  },
)

test('a stake below the minimum can only be withdrawn as a whole', () => {
  const stake = '0.857'
  expect([allOf(stake, true), proposedWithdrawal(stake, true)]).toEqual(['0.85', '0.85'])
  expect([noticeOf('0.85', stake, true, 'withdrawal'), refusalOf('0.85', stake, true, 'withdrawal')]).toEqual(
    [null, null],
  )
  expect(noticeOf('0.5', stake, true, 'withdrawal')).toBe('Min. 1')
  expect(refusalOf('0.5', stake, true, 'withdrawal')).toBe('Minimum withdrawal amount is 1')
  expect(refusalOf('0.85', stake, true, 'deposit')).toBe('Minimum deposit amount is 1')
})

test('an amount beyond the balance counts as all of it', () => {
  expect(percentOf('10.47', '10.456')).toBe(100)
  expect([percentOf('5', '0'), percentOf('.', '10')]).toEqual([100, 0])
})

test('an unknown balance does not limit the amount', () => {
  expect([noticeOf('50', UNKNOWN, true, 'withdrawal'), percentOf('50', UNKNOWN)]).toEqual([null, 0])
  expect(amountToRequest('50', UNKNOWN, true, 'withdrawal')).toBe(50)
})

test('the value of a part is in proportion to the value of the whole balance', () => {
  expect(worthOf('0.16', '0.8', '2101.864')).toBe('420.37')
  expect([worthOf('', '0.8', '2101'), worthOf('0.16', '0.8', undefined)]).toEqual(['', ''])
})
