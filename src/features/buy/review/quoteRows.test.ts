import { expect, test } from 'vitest'
import { rateOf } from './quoteRows'

test.each([
  ['2500.5', '1 PEPE = 2 500.50 EUR'],
  ['0.01', '1 PEPE = 0.01 EUR'],
  ['0.004', '1 EUR = 250 PEPE'],
  ['0', '1 PEPE = 0 EUR'],
  [undefined, '1 PEPE = -.0 EUR'],
])('at a price of %s, the rate is "%s"', (exchangeRate, text) => {
  const { of, rate } = rateOf(exchangeRate, 'PEPE', 'EUR')
  expect(`1 ${of} = ${rate}`).toBe(text)
})
