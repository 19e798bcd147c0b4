import { expect, test } from 'vitest'
import {
  amountToSend,
  balanceLimit,
  balanceProblem,
  ceilToCents,
  checkLimits,
  isGreaterAmount,
  limitMessage,
  plainAmount,
  amountText,
  wholeBalanceOr,
  withoutPastedGroups,
} from './amountEntry'

test.each([
  ['0.1', '0.10', false],
  ['10', '9.99', true],
  ['.5', '0.4', true],
  ['1000000000000000000.000000000000000002', '1000000000000000000.000000000000000001', true],
  ['-5', '1', false],
  ['.', '0', false],
  ['1', '', true],
])('%s is more than %s: %s', (amount, other, expected) =>
  expect(isGreaterAmount(amount, other)).toBe(expected),
)

test.each([
  ['12.345', '12.345', null],
  ['12.345', '12.35', 'Max. 12.34'],
  ['10.006', '10.01', 'Max. 10.00'],
  // The app shows this balance as 10.46.
  ['10.459999999999999999', '10.46', null],
  ['10.459999999999999999', '10.461', 'Max. 10.46'],
  ['0', '0.01', 'Max. 0'],
  ['12.345', '', null],
])('of a balance of %s, %s can be spent: %s', (balance, amount, message) => {
  const invalid = balanceProblem(amount, balance)
  expect(invalid && limitMessage(invalid)).toBe(message)
})

test('the limit of a balance is the balance as shown, and not a cent more', () => {
  const max = balanceLimit('1234.567')
  expect(checkLimits('1234.56', { max })).toBeNull()
  expect(checkLimits('1234.57', { max })).toEqual({ type: 'Max.', value: '1 234.56' })
  expect(checkLimits('9', { max, min: { at: '10', shown: '10' } })).toEqual({ type: 'Min.', value: '10' })
})

test.each([
  ['the balance as shown', '4.7264', '4.726356', '4.7264', undefined, '4.726356'],
  ['the same with sign and spaces', '12346', '12345.6789', '€12 346', undefined, '12345.6789'],
  ['as many decimals as a request accepts', '0.12346', '0.123455789', '0.12346', 6, '0.123455'],
  ['one part above the balance', '10.46', '10.459999999999999999', '€10.46', 8, '10.45999999'],
  ['a shown balance that is cut', '1234.56', '1234.567', '1 234.56', undefined, '1234.56'],
  ['more than the shown balance', '4.7265', '4.726356', '4.7264', undefined, '4.7265'],
  ['no known balance', '5', undefined, undefined, undefined, '5'],
])('reads %s', (_, typed, balance, shown, decimals, exact) => {
  expect(wholeBalanceOr(typed, balance, shown, decimals)).toBe(exact)
})

test('a minimum is rounded up to an amount that is allowed', () => {
  expect(['10.8108', '10.81', '10', '9.991', '10.8199999999'].map(ceilToCents)).toEqual([
    '10.82',
    '10.81',
    '10.00',
    '10.00',
    '10.82',
  ])
})

test('a request takes unfinished input as a complete amount', () => {
  expect(['25.', '.5', '1.05', '0', 1e-7].map(plainAmount)).toEqual(['25', '0.5', '1.05', '0', '1e-7'])
})

test('a request takes 0 for an empty field, and nothing for a text that is not an amount', () => {
  expect(['', '12.5', '.5', '-5', '.', '1-2', '1e5'].map(amountToSend)).toEqual([
    0,
    12.5,
    0.5,
    undefined,
    undefined,
    undefined,
    undefined,
  ])
})

test('an amount is shown with its currency, whether that has a sign or not', () => {
  expect([amountText('12.5', 'EUR'), amountText('0.0012', 'USD'), amountText('12.5', 'EURA')]).toEqual([
    '€12.50',
    '$0.0012',
    '12.50 EURA',
  ])
})

test.each([
  ['1,234.50', '', '1234.50'],
  ['€1.234,50', '100', '1234,50'],
  ['1,234,567.8', '1 000.00', '1234567.8'],
  ['1.234.567', '', '1234567'],
  ['1,234', '', '1,234'],
  ['1 234.50', '', '1 234.50'],
  ['1.234,5', '1.2345', '1.234,5'],
  ['12.5.', '12.5', '12.5.'],
])('%s in place of "%s" reads as %s', (text, shown, expected) => {
  expect(withoutPastedGroups(text, shown)).toBe(expected)
})
