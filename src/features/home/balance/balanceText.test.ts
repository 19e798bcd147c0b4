import { expect, test } from 'vitest'
import type { LinkedAccount } from '@/features/customer/linked-wallets/linkedWalletStore'
import type { AvailableAsset } from '@/features/customer/wallet/walletModel'
import type { SelectedMagicWalletAccount } from '@/features/customer/wallet/walletStore'
import { linkedBalanceText, walletBalanceText } from './balanceText'

const euro = { id: 'q-eur', symbol: 'EUR' } as AvailableAsset
const dollars = { accountName: 'USD', asset: { symbol: 'USD' }, balance: '0.45' }

test.each([
  ['the whole wallet', { name: 'All', totalBalance: '1234.5678', balanceSymbol: 'EUR' }, '€1 234.56', ''],
  ['before the first response', { name: 'All' }, '', ''],
  ['dollars', { ...dollars, quoteValues: { 'q-eur': '0.419' } }, '$0.45', '€0.41'],
  ['dollars without their value in euros', { ...dollars, quoteValues: {} }, '$0.45', '€0'],
  ['euros', { accountName: 'EUR', asset: { symbol: 'EUR' }, balance: '0' }, '€0', ''],
])('the wallet: %s', (_, account, shown, secondLine) => {
  const text = walletBalanceText(account as SelectedMagicWalletAccount, euro)
  expect(text.currency + text.amount).toBe(shown)
  expect(text.secondLine).toBe(secondLine)
})

const token = { name: 'USD Coin', symbol: 'USDC', balance: '22.009', quote_asset_symbol: 'EUR' }

test.each<[string, LinkedAccount, string, string]>([
  [
    'all tokens',
    { name: 'All', quote_asset_symbol: 'EUR', value_in_quote_asset: '100.1290' },
    '€100.12',
    ' ',
  ],
  ['no value', { name: 'All', quote_asset_symbol: 'EUR' }, '€0', ' '],
  ['no number', { name: 'All', quote_asset_symbol: 'EUR', value_in_quote_asset: 'NaN' }, '€0', ' '],
  ['a token', { ...token, quote_values: { 'q-eur': '20.1' } }, '€20.10', '22.009 USDC'],
  ['a token without a value', token, '€0', '22.009 USDC'],
])('a linked wallet: %s', (_, account, shown, secondLine) => {
  const text = linkedBalanceText(account, euro)
  expect(text.currency + text.amount).toBe(shown)
  expect(text.secondLine).toBe(secondLine)
})
