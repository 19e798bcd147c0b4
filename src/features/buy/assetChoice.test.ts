import { expect, test } from 'vitest'
import type { AvailableAsset } from '@/features/customer/wallet/walletModel'
import { canHold, findAssets, defaultCoinOf, selectedFirst } from './assetChoice'

const coin = (symbol: string, chainId: number, chainSymbol: string, isEvm = true) =>
  ({
    id: symbol + chainId,
    symbol,
    fullName: `${symbol} coin`,
    chainId,
    chainSymbol,
    isEvm,
  }) as AvailableAsset

const [etherOnArbitrum, ether, usdc, sol] = [
  coin('ETH', 42161, 'ARB'),
  coin('ETH', 1, 'ETH'),
  coin('USDC', 137, 'POL'),
  coin('SOL', 101, 'SOL', false),
]
const coins = [etherOnArbitrum, ether, usdc, sol]

test.each([
  ['an EVM wallet', { chainType: 'EVM', chainId: 1 }, ether, [etherOnArbitrum, ether, usdc]],
  ['a wallet of another family', { chainType: 'SOLANA', chainId: '101' }, sol, [sol]],
  ['a wallet on a chain without coins', { chainType: 'BITCOIN', chainId: 7 }, undefined, []],
  ['no wallet', undefined, undefined, []],
])('%s has its default coin, and the assets that it can hold', (_, wallet, first, held) => {
  expect(defaultCoinOf(wallet, coins)).toBe(first)
  expect(coins.filter(asset => canHold(wallet, asset))).toEqual(held)
})

test('the selected asset comes first, and a shorter text finds more', () => {
  expect(selectedFirst(coins, usdc)).toEqual([usdc, etherOnArbitrum, ether, sol])
  expect(selectedFirst(coins)).toEqual(coins)
  expect([findAssets(coins, 'usdc c'), findAssets(coins, 'S'), findAssets(coins, '')]).toEqual([
    [usdc],
    [usdc, sol],
    coins,
  ])
})
