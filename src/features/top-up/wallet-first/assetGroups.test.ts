import { expect, test } from 'vitest'
import type { AvailableAsset, TokenBalance } from '@/features/customer/wallet/walletModel'
import { assetIdOf, groupAssets } from './assetGroups'

const catalogue = (...ids: string[]) => ids.map(id => ({ id }) as AvailableAsset)
const held = (assetId: string, worth?: string) =>
  ({ assetId, quote_values: worth ? { eur: worth } : {} }) as TokenBalance

const balances = [
  held('ETH', '100'),
  held('POL', '99.99'),
  held('NEW'),
  held('WBTC', '5000'),
  held('EURA', '7'),
]

function groups(amount: string) {
  const { list, insufficientBalanceList, unSupportedAssetsList } = groupAssets({
    balances,
    amount,
    quoteAssetId: 'eur',
    canTopUp: ({ assetId }) => assetId !== 'WBTC',
    bridgeIn: catalogue('ETH', 'POL', 'SOL', 'SOL'),
    supported: catalogue('EURA', 'USDC', 'WBTC'),
  })
  return [list, insufficientBalanceList, unSupportedAssetsList].map(group => group.map(assetIdOf).join(' '))
}

test('a token can pay exactly its value; tokens with too little come before those that the wallet does not hold', () => {
  expect(groups('100')).toEqual(['ETH', 'POL EURA SOL', 'WBTC'])
})

test('without an amount every token with a value can pay, and no token is in two groups', () => {
  expect(groups('')).toEqual(['ETH POL EURA', 'SOL USDC', 'WBTC'])
})
