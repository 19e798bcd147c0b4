import { expect, test } from 'vitest'
import {
  amountToSend,
  balanceLimit,
  checkLimits,
  floorToCents,
  isMore,
  limitMessage,
  plainAmount,
  roundToCents,
  sumText,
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
])('%s is more than %s: %s', (amount, other, expected) => expect(isMore(amount, other)).toBe(expected))

test.each([
  ['12.345', '12.35', null],
  ['12.345', '12.36', 'Max. 12.34'],
  ['10.006', '10.01', null],
  ['1.005', '1.01', null],
  ['0', '0.01', 'Max. 0'],
  ['12.345', '', null],
])('a balance of %s rounded to cents against %s', (balance, amount, message) => {
  const invalid = checkLimits(amount, { max: balanceLimit(balance, roundToCents) })
  expect(invalid && limitMessage(invalid)).toBe(message)
})

test('a balance cut to cents takes what it shows, and no cent more', () => {
  const max = balanceLimit('1234.567', floorToCents)
  expect(checkLimits('1234.56', { max })).toBeNull()
  expect(checkLimits('1234.57', { max })).toEqual({ type: 'Max.', value: '1 234.56' })
  expect(checkLimits('9', { max, min: { at: '10', shown: '10' } })).toEqual({ type: 'Min.', value: '10' })
})

test('what is still being typed is asked for as the amount that it is', () => {
  expect(['25.', '.5', '1.05', '0', 1e-7].map(plainAmount)).toEqual(['25', '0.5', '1.05', '0', '1e-7'])
})

test('only an amount is sent, and an empty field as nothing', () => {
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

test('a sum is told with its currency, whether that has a sign or not', () => {
  expect([sumText('12.5', 'EUR'), sumText('0.0012', 'USD'), sumText('12.5', 'EURA')]).toEqual([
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
