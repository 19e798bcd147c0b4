import { expect, test } from 'vitest'
import type { RampQuote } from '@/features/customer/banking/rampApi'
import { limitSentence } from '@/ui/inputs/amountEntry'
import { bridgeProblem, checkBankQuote } from './quoteLimits'

const quote = (base: string, total: string, details: Partial<RampQuote> = {}): RampQuote => ({
  provider: 'ZORVI',
  baseCurrencyCode: 'USDT',
  baseCurrencyAmount: base,
  total,
  exchangeRate: '0.92',
  ...details,
})

const ether = { baseCurrencyCode: 'ETH', exchangeRate: '2500' }

test.each([
  ['within the limits', quote('54.35', '50'), '10', '100', null],
  ['all that the wallet holds', quote('54.35', '50'), '10', '54.35', null],
  ['more than that by the last digit', quote('54.350000000000000001', '50'), '10', '54.35', 'Low balance'],
  ['the cap itself', quote('15000', '13800'), '10', '20000', null],
  ['above the cap', quote('15000.01', '13800'), '10', '1', 'Max. amount is 15000'],
  ['no cap for other coins', quote('16000', '40000000', ether), '10', '16000', null],
  ['too little of a stablecoin', quote('10.8', '9.99'), '10', '100', 'Min. amount is 10.87'],
  ['the amount that this message names', quote('10.8', '10.87'), '10', '100', null],
  [
    'too little of a stablecoin that is worth more',
    quote('9.1', '9.9', { exchangeRate: '1.08' }),
    '10',
    '100',
    'Min. amount is 10.00',
  ],
  ['exactly the least', quote('9.99', '10', { exchangeRate: '1.001' }), '10', '100', null],
  ['too little of another coin', quote('0.003', '7.5', ether), '10', '1', 'Min. amount is 10.00'],
  ['no least known', quote('0.1', '0.09'), undefined, '100', null],
])('a price from another wallet: %s', (_, price, minimum, balance, expected) => {
  const problem = bridgeProblem(price, minimum, balance)
  expect(problem && limitSentence(problem.invalid)).toBe(expected)
})

test.each([
  ['within the limits', quote('25', '25.1'), '25', undefined],
  ['the cap itself', quote('15000', '15000'), '15000', undefined],
  ['above the cap', quote('15000.01', '15000'), '15000.01', 'Max. amount is 15 000.00'],
  ['too little', quote('10.86', '10'), '10.86', 'Min. amount is 10.87'],
  ['exactly the least as it is told', quote('10.87', '10'), '10.87', undefined],
])('a price by bank transfer: %s', (_, price, amount, expected) => {
  const check = checkBankQuote({ quotes: [price], minFiatAmount: '10' }, amount)
  if (expected) expect(check).toMatchObject({ problem: { card: 'destinationAsset' } })
  expect(
    typeof check === 'object' && 'problem' in check ? limitSentence(check.problem.invalid) : undefined,
  ).toBe(expected)
})

test('a bank transfer needs a quote from the app’s own provider with a total above 0', () => {
  expect(checkBankQuote({ quotes: [quote('0', '0')] }, '1')).toBe('tooSmall')
  expect(checkBankQuote({ quotes: [{ ...quote('25', '25'), provider: 'RAMP' }] }, '25')).toBe('noQuote')
})
