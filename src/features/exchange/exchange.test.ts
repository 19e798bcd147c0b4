import { expect, test } from 'vitest'
import type { TokenBalance } from '@/features/customer/wallet/walletModel'
import { assetOptionOf } from '@/features/customer/wallet/walletTokens'
import { findBiggestAsset } from './findBiggestAsset'
import { exchangeProblem } from './exchangeLimits'
import { picked, receivable, swapSides } from './exchangePair'

const token = (symbol: string, balance = '0') => ({ assetId: symbol, symbol, balance }) as TokenBalance
const option = (symbol: string, balance?: string) => assetOptionOf(token(symbol, balance), [])
const symbols = (pair: ReturnType<typeof swapSides>) => [
  pair.sourceAsset?.symbol,
  pair.destinationAsset?.symbol,
]

test.each([
  ['USD', [token('EURA', '9'), token('USDC', '5'), token('USDT', '5.01')], 'USDT'],
  ['USD', [token('USDC', '5'), token('USDT', '5')], 'USDC'],
  ['USD', [token('EURA'), token('USDT'), token('USDC')], 'USDT'],
  ['EUR', [token('USDC', '5'), token('EURA')], 'EURA'],
  ['EUR', [token('USDC', '5')], 'USDC'],
  ['EUR', [], undefined],
])('for %s the wallet offers its largest stablecoin', (accountCurrencyReference, assets, symbol) => {
  expect(findBiggestAsset({ assets, accountCurrencyReference, chainsList: [] })?.symbol).toBe(symbol)
})

const market = (usdc: string) => ({
  sources: [token('EURA', '5'), token('USDC', usdc), token('USDA', '7')],
  usdc: option('USDC', usdc),
  chains: [],
})

test.each([
  ['EURA', 'USDC', '5', ['USDC', 'EURA']],
  // Without USDC, the customer pays with another dollar stablecoin.
  ['EURA', 'USDC', '0', ['USDA', 'EURA']],
  ['USDT', 'EURA', '5', ['EURA', 'USDC']],
  // Both sides are never the same token.
  ['USDT', 'USDC', '5', ['USDC', 'USDT']],
  ['USDA', 'USDC', '0', ['USDC', 'USDA']],
])('swaps %s and %s, with %s USDC', (source, destination, usdc, expected) => {
  const pair = { sourceAsset: option(source), destinationAsset: option(destination) }
  expect(symbols(swapSides(pair, market(usdc)))).toEqual(expected)
})

test('choosing the token of the other side swaps the sides, any other choice leaves that side unchanged', () => {
  const pair = { sourceAsset: option('EURA'), destinationAsset: option('USDC') }
  const pick = (side: 'sourceAsset' | 'destinationAsset', symbol: string) => {
    const result = picked(pair, side, option(symbol), option('USDC'))
    return [...symbols(result.pair), result.isSwap]
  }
  expect(pick('sourceAsset', 'USDC')).toEqual(['USDC', 'EURA', true])
  expect(pick('destinationAsset', 'EURA')).toEqual(['USDC', 'EURA', true])
  expect(pick('destinationAsset', 'USDT')).toEqual(['EURA', 'USDT', false])
})

test.each([
  ['USDA', [token('USDA', '7'), token('USDC')], ['EURA', 'USDC']],
  ['USDA', [token('USDA', '7'), token('USDC', '1')], ['EURA', 'USDA', 'USDC']],
  ['EURA', [token('EURA', '7')], ['USDA', 'USDC']],
])('for %s of %j the customer can receive %j', (source, account, expected) => {
  const dollars = ['USDA', 'USDC'].map(
    symbol => account.find(held => held.symbol === symbol) ?? token(symbol),
  )
  const offered = receivable([token('EURA'), ...dollars], option(source), account)
  expect(offered.map(({ symbol }) => symbol)).toEqual(expected)
})

test.each([
  ['10.004', '10', '100', undefined],
  ['9.99', '10', '100', 'Min. 10'],
  ['100.006', undefined, '100', 'Max. 100.00'],
  ['10.01', undefined, '10.006', 'Max. 10.00'],
  ['10.006', undefined, '10.006', undefined],
  ['16000', undefined, '100', 'Max. 100.00'],
  ['15000.004', undefined, '20000', 'Max. 15000'],
])('%s with a minimum of %s and %s in the wallet', (amountIn, minFiatAmount, balance, message) => {
  const problem = exchangeProblem({ amountIn, amountOut: '1', minFiatAmount }, balance)
  expect(problem ? `${problem.type} ${problem.value}` : undefined).toBe(message)
})
