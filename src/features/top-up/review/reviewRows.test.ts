import { expect, test } from 'vitest'
import { bridgeRows } from './reviewRows'

test('a coin whose price in the review is below a cent has no rate of 0', () => {
  const quote = {
    provider: 'ZORVI',
    baseCurrencyCode: 'PEPE',
    baseCurrencyAmount: '5102',
    quoteCurrencyAmount: '50',
    exchangeRate: '0.0101',
    realExchangeRate: '0.0098',
  } as const
  expect(bridgeRows(quote, 'EUR')).toContainEqual(
    expect.objectContaining({ label: 'Rate', value: '1 EUR = 102.04 PEPE' }),
  )
})
