import { expect, it } from 'vitest'
import { calcDesignSize } from '../tokens'
import { calculateFontSize, readMaxAmount, readQuotedAmount, readTypedAmount } from './quoteAmount'

it.each([
  ['1,5', false, '1.5'],
  ['1.2.', true, undefined],
  ['1.2,', true, '1.2'],
  ['1.2.3', false, '1.23'],
  ['1 234 567', false, '1234567'],
  ['', false, ''],
  ['12a€', false, '12'],
  ['12345.67', true, '12345.67'],
  ['1 234 567.89', true, '1234567.89'],
  ['12 345 678.9', false, '12345678.9'],
  ['12 345 678.90', true, undefined],
  ['12 345 678.90', false, undefined],
  ['0100', true, '100'],
  ['00.5', false, '0.5'],
])('reads the pasted text "%s" (as money: %s) as %s', (text, isMoney, amount) => {
  expect(readTypedAmount(text, '', isMoney)).toBe(amount)
})

it.each([
  ['12 345.67', '12 345.6', true, undefined],
  ['123 4567', '123 456', true, undefined],
  ['12 345.6', '12 345.', true, '12345.6'],
  ['12 345.67', '12 345.6', false, '12345.67'],
])('reads "%s", typed after "%s" (as money: %s), as %s', (text, shown, isMoney, amount) => {
  expect(readTypedAmount(text, shown, isMoney)).toBe(amount)
})

it('lets the user shorten an amount that is too long to be typed, and not extend it', () => {
  const shown = '12 345.678901'
  expect(readTypedAmount('12 345.67890', shown, true)).toBe('12345.67890')
  expect(readTypedAmount('12 345678901', shown, true)).toBe('12345678901')
  expect(readTypedAmount(`${shown}2`, shown, true)).toBeUndefined()
  expect(readTypedAmount('00', '100', true)).toBe('00')
})

it.each([
  ['€1 234.50', undefined, '1234.50'],
  [undefined, undefined, '0'],
  ['2', '1.999999', '1.99999'],
  ['0.1', '0.0999999', '0.099999'],
  ['12 346', '12345.6789', '12345'],
  ['1.50001', '1.500009999', '1.5'],
  ['1', '1.000000000000000001', '1'],
  ['2', '01.999999999999999999', '1.99999'],
  ['10', '9.99999', '9.9999'],
  ['1 234.56', '1234.567', '1234.56'],
])('for a balance shown as %s that is exactly %s, MAX enters %s', (shown, exact, amount) => {
  expect(readMaxAmount(shown, exact)).toBe(amount)
})

it.each([
  ['5.039671', '5.039671'],
  ['76.413742314159265358', '76.413742314'],
  ['1271.993141592653589793', '1271.993141'],
  ['10.800000000000000003', '10.8'],
  ['0.000000000012345678', '0.000000000012345'],
  ['123456789012.5', '123456789012'],
])('shows the quoted amount %s as %s', (amount, shown) => {
  expect(readQuotedAmount(amount)).toBe(shown)
})

it('has a smaller font for a long amount, and a still smaller one beside a long symbol', () => {
  const sizes = ['', '123', '1234', '1234.56', '12345678901', '1'.repeat(40)].map(text => [
    calculateFontSize(text),
    calculateFontSize(text, true),
  ])
  expect(sizes).toEqual(
    [
      [48, 48],
      [48, 48],
      [40, 37],
      [33, 29],
      [28, 24],
      [18, 16],
    ].map(pair => pair.map(calcDesignSize)),
  )
})
