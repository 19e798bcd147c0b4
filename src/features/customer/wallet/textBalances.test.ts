import { expect, test } from 'vitest'
import { secureStorage } from '@/services/storage/secureStorage'
import type { AccountBalances } from '../linked-wallets/externalWalletModel'
import { withTextHoldings } from './textBalances'
import type { TokenBalance } from './walletModel'
import { balanceOf } from './walletTokens'
import { useMagicWalletStore } from './walletStore'

test('numbers that an older version stored are read as decimal strings, and null as "0"', async () => {
  const token = (assetId: string, balance: unknown) => ({ assetId, balance, quote_values: { eur: balance } })
  const assetBalances = [token('eth', 1.5e-7), token('usdc', null)]
  const magicWalletbalances = { accountBalances: [{ accountName: 'USD', balance: 7, assetBalances }] }
  secureStorage.set('userMagicWallet-storage', JSON.stringify({ state: { magicWalletbalances }, version: 0 }))
  await useMagicWalletStore.persist.rehydrate()

  const balances = useMagicWalletStore.getState().magicWalletbalances
  expect(['eth', 'usdc'].map(id => balanceOf(balances, id))).toEqual(['0.00000015', '0'])
  expect(balances.accountBalances[0]).toMatchObject({ balance: '7' })
})

test('a token keeps its logo under either name', () => {
  const balances = [{ logo_url: 'a.png' }, { logoUrl: 'b.png' }] as TokenBalance[]
  expect(withTextHoldings({ balances } as AccountBalances).balances.map(token => token.logo_url)).toEqual([
    'a.png',
    'b.png',
  ])
})
