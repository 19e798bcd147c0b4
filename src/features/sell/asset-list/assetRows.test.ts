import { expect, test } from 'vitest'
import type { EnrichedWallet } from '@/features/customer/linked-wallets/externalWalletModel'
import type { AvailableAsset, TokenBalance } from '@/features/customer/wallet/walletModel'
import { assetRows } from './assetRows'

const coin = (symbol: string, chainId = 1) =>
  ({
    id: symbol + chainId,
    symbol,
    chainId,
    fullName: `${symbol} coin`,
    chainName: 'Ethereum',
  }) as AvailableAsset

const [eth, usdc, usdcElsewhere, pol, sol] = [
  coin('ETH'),
  coin('USDC'),
  coin('USDC', 10),
  coin('POL'),
  coin('SOL'),
]
const list = [eth, usdc, usdcElsewhere, pol, sol, sol]

const wallet = (address: string, ...held: [AvailableAsset, string][]) =>
  ({
    address,
    balances: held.map(
      ([{ symbol, chainId }, balance]) => ({ symbol, chain_id: chainId, balance }) as TokenBalance,
    ),
  }) as EnrichedWallet

const wallets = [wallet('own', [eth, '1'], [usdc, '0']), wallet('other', [eth, '2'], [pol, '3'])]

function shown(change: Partial<Parameters<typeof assetRows>[0]> = {}) {
  const rows = assetRows({ list, searchText: '', wallets, selectedAddress: 'own', ...change })
  return rows.map(row => {
    if (row.type === 'wallet') return row.wallet.address
    if (row.type !== 'asset') return row.text.split(' ')[0]
    return [row.asset.id, row.held?.balance, row.wallet?.address].filter(Boolean).join(' ')
  })
}

test('coins are grouped by the wallet that holds them, and a coin in any wallet is not listed as unheld', () => {
  const others = ['Available', 'other', 'ETH1 2 other', 'POL1 3 other']
  expect(shown()).toEqual(['ETH1 1', 'USDC1 0', ...others, 'Supported,', 'SOL1'])
  expect(shown({ selected: usdc })[0]).toBe('USDC1 0')
})

test('a search filters every group, but not by chain', () => {
  expect(shown({ searchText: 'po' })).toEqual(['Your', 'Available', 'other', 'POL1 3 other'])
  expect(shown({ searchText: 'ethereum' })).toEqual(['Your'])
})

test('until the balances have loaded, all coins show, without a message about empty wallets', () => {
  const notLoaded = [{ address: 'own' }] as EnrichedWallet[]
  expect(shown({ wallets: notLoaded })).toEqual(['ETH1', 'USDC1', 'USDC10', 'POL1', 'SOL1'])
})
