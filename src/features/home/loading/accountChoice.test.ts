import { expect, test } from 'vitest'
import type { AvailableAsset, MagicWalletBalances } from '@/features/customer/wallet/walletModel'
import { chooseAccount } from './accountChoice'

const euro = { id: 'q-eur', symbol: 'EUR' } as AvailableAsset
const balances = (total: string | undefined, eur: string, usd: string) =>
  ({
    totalBalances: total === undefined ? {} : { 'q-eur': total },
    accountBalances: [
      { accountName: 'EUR', balance: eur },
      { accountName: 'USD', balance: usd },
    ],
  }) as unknown as MagicWalletBalances

test.each<[string, MagicWalletBalances, string | undefined, string]>([
  ['chosen before, whatever it holds', balances('5', '5', '0'), 'USD', 'USD'],
  ['all, chosen before', balances('5', '5', '0'), 'All balances', 'All balances'],
  ['chosen before, but gone', balances('5', '0', '5'), 'GBP', 'USD'],
  ['gone, and no money', balances('0', '0', '0'), 'GBP', 'All balances'],
  ['a total of zero counts', balances('0.00', '0', '5'), undefined, 'All balances'],
  ['a missing total does not', balances(undefined, '0', '5'), undefined, 'USD'],
  ['the first with money', balances('9', '4', '5'), undefined, 'EUR'],
])('%s', (_, held, stored, account) => {
  expect(chooseAccount(held, euro, stored).accountName).toBe(account)
})
