import { expect, test } from 'vitest'
import type { EnrichedWallet } from '@/features/customer/linked-wallets/externalWalletModel'
import type { TokenBalance } from '@/features/customer/wallet/walletModel'
import { filterTokensList, filterTokensSectionList, listTokens, type WalletSection } from './tokenLists'

const wallet = (address: string, worth: Record<string, string>) =>
  ({
    address,
    balances: Object.entries(worth).map(
      ([symbol, value]) => ({ assetId: symbol, symbol, chain_id: 1, quote_values: { eur: value } }) as object,
    ) as TokenBalance[],
  }) as EnrichedWallet

const wallets = [
  wallet('0xAAAAAA', { POL: '5', ETH: '120', WBTC: '9000' }),
  wallet('0xBBBBBB', { ETH: '300' }),
  wallet('0xCCCCCC', { NEW: '', WBTC: '1' }),
  { address: '0xDDDDDD' } as EnrichedWallet,
]

const able = ['POL', 'ETH', 'USDC', 'USDT']
const tokens = listTokens({
  wallets,
  quoteAssetId: 'eur',
  chains: [{ id: 1, chainName: 'Ethereum', symbol: 'ETH', logoUrl: 'ethereum.png' }],
  canTopUp: ({ assetId }) => able.includes(assetId),
  supported: ['ETH', 'USDC', 'WBTC', 'USDC', 'USDT'].map(id => ({ id, symbol: id, fullName: `${id} coin` })),
})

const shown = (sections: readonly WalletSection[]) =>
  sections.map(({ title, data }) => [title, ...data.map(({ symbol }) => symbol)].join(' '))

test('groups tokens by wallet and by whether they can be used, the most valuable first', () => {
  expect(shown(tokens.supportedWithBalanceList)).toEqual(['0xBBB...BBB ETH', '0xAAA...AAA ETH POL'])
  expect(shown(tokens.unsupportedWithBalanceList)).toEqual(['0xAAA...AAA WBTC', '0xCCC...CCC WBTC NEW'])
  expect(tokens.supportedWithBalanceList[0]?.data[0]).toMatchObject({
    value_in_quote_asset: 300,
    chainName: 'Ethereum',
  })
})

test('lists no token twice, and none that can be picked as missing', () => {
  expect(tokens.supportedWithNoBalanceList.map(({ id }) => id)).toEqual(['USDC', 'WBTC', 'USDT'])
})

test('searches symbols and names, and leaves out wallets without a match', () => {
  const search = (searchParam: string) =>
    filterTokensSectionList({ tokensSectionList: tokens.supportedWithBalanceList, searchParam })
  expect(shown(search('pO'))).toEqual(['0xAAA...AAA POL'])
  expect(search('nothing')).toEqual([])
  const tokensList = tokens.supportedWithNoBalanceList
  expect(filterTokensList({ tokensList, searchParam: 'usdt COIN' })).toHaveLength(1)
})
