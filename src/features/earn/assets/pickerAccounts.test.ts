import { expect, test } from 'vitest'
import type { MagicWalletAccount } from '@/features/customer/wallet/walletModel'
import { choiceOf, foundAccounts, matching, tokensToChoose } from './pickerAccounts'

const token = (symbol: string, balance: string) => ({
  assetId: symbol,
  symbol,
  name: `${symbol} coin`,
  balance,
})
const account = (...assetBalances: ReturnType<typeof token>[]) =>
  ({ accountName: 'USD', assetBalances }) as unknown as MagicWalletAccount

const accepted = ['USDC', 'USDT', 'USDA'].map(assetId => ({ assetId }))
const symbols = (tokens: readonly { symbol?: string }[]) => tokens.map(({ symbol }) => symbol)

test('an account offers the tokens that the pool accepts and the wallet holds', () => {
  const held = account(token('USDC', '5'), token('USDT', '0'), token('USDA', '0.00'), token('DAI', '3'))
  const tokens = tokensToChoose(held, accepted, [])
  expect(symbols(tokens)).toEqual(['USDC', 'USDA'])
  expect(symbols(matching(tokens, ' usda '))).toEqual(['USDA'])
  expect(choiceOf(account(token('DAI', '0')), [])?.asset?.id).toBe('DAI')
  expect(choiceOf(account(), [])).toBeUndefined()
})

test('a search finds accounts by any of their tokens; blanks find every account that has one', () => {
  const [dollars, empty] = [account(token('USDC', '5')), account()]
  expect(foundAccounts([dollars, empty], '')).toHaveLength(2)
  expect(foundAccounts([dollars, empty], '  ')).toEqual([dollars])
  expect(foundAccounts([dollars, empty], 'COIN')).toEqual([dollars])
  expect(foundAccounts([dollars, empty], 'eur')).toEqual([])
})
