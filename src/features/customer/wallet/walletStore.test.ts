import { renderHook } from '@testing-library/react'
import { expect, test } from 'vitest'
import { secureStorage } from '@/services/storage/secureStorage'
import { MOCK_WALLET_BALANCES } from './mockBalances'
import { withTextBalances, type ReceivedBalances } from './textBalances'
import { useAreBalancesLoaded, useMagicWalletStore } from './walletStore'

const USDC = 'cd9708da-0645-43cd-98ca-194215082064'
const store = useMagicWalletStore.getState

test('a setter changes one property of a flow, and clearing a flow restores its initial state', () => {
  store().setWithdrawState('amount', '12')
  store().setWithdrawState('transferNote', 'rent')
  expect(store().withdrawState).toMatchObject({ amount: '12', transferNote: 'rent', asset: null })
  store().setTopUpState('props', { supportedCryptoCurrencyAssetBasedOnFiat: {} })
  store().clearTopUpState()
  expect(store().topUpState).not.toHaveProperty('props')
})

test('the look-ups find placeholders until the first response, and nothing in a response without data', () => {
  const found = () => [
    store().getMagicWalletAccountBasedOnAsset(USDC)?.accountName,
    store().getMagicWalletAccountBasedOnAccountName('EUR')?.accountName,
    store().getAssetDetailsFromMagicWallet('USDC')?.assetId,
    store().getEuroQuoteAsset()?.symbol,
    store().getDollarQuoteAsset()?.symbol,
    store().isSupportedAssetByMagicWallet(USDC)?.id,
  ]
  expect(found()).toEqual(['USD', 'EUR', USDC, 'EUR', 'USD', undefined])

  const received = [{}, { accountBalances: [{ accountName: 'GBP' }] }] as ReceivedBalances[]
  for (const balances of received.map(withTextBalances)) {
    store().setMagicWalletBalancesWithTokens(balances)
    store().setMagicWalletBalances(balances)
    expect(found()).toEqual(Array(6).fill(undefined))
  }
  store().setMagicWalletBalancesWithTokens(undefined)
  expect(found()).toEqual(Array(6).fill(undefined))
  store().setMagicWalletBalancesWithTokens(MOCK_WALLET_BALANCES)
  store().setMagicWalletBalances(MOCK_WALLET_BALANCES)
})

test('an account without an asset gets the quote asset of its name', () => {
  const [euro, dollar] = MOCK_WALLET_BALANCES.quoteAssets
  const accountBalances = [{ accountName: 'USD' }, { accountName: 'GBP' }]
  const received = { quoteAssets: [euro, dollar], accountBalances } as ReceivedBalances
  const assets = withTextBalances(received).accountBalances.map(({ asset }) => asset)
  expect(assets).toEqual([dollar, { symbol: 'GBP' }])
})

test('only the data that the home needs at once is stored', () => {
  store().setMagicWalletCashback('cashbackInfo', {
    percentage: '5',
    maxEarnAmountPerMonth: '1',
    minWithdrawAmount: '0',
  })
  const { state } = JSON.parse(secureStorage.get('userMagicWallet-storage')!)
  expect(state.magicWalletCashback.cashbackInfo.percentage).toBe('5')
  expect(Object.keys(state).sort()).toEqual([
    'isMagicWalletBalancesFetched',
    'magicWalletCashback',
    'magicWalletPhoneBookRecipients',
    'magicWalletSupportedAssets',
    'magicWalletbalances',
    'userMagicWallet',
  ])
})

test('a missing cashback info that an older version stored as null is read as an empty record', async () => {
  const magicWalletCashback = { cashbackBalance: null, cashbackInfo: null, cashbackBoosts: null }
  secureStorage.set('userMagicWallet-storage', JSON.stringify({ state: { magicWalletCashback }, version: 0 }))
  await useMagicWalletStore.persist.rehydrate()
  expect(store().magicWalletCashback.cashbackInfo).toEqual({})
})

test.each([
  ['the placeholders do not count as loaded', MOCK_WALLET_BALANCES, false],
  ['balances of an earlier run do', { ...MOCK_WALLET_BALANCES, magicWalletId: 'w-1' }, true],
])('after a restart without a response, %s', async (_, magicWalletbalances, areLoaded) => {
  useMagicWalletStore.setState(useMagicWalletStore.getInitialState())
  secureStorage.set('userMagicWallet-storage', JSON.stringify({ state: { magicWalletbalances }, version: 0 }))
  await useMagicWalletStore.persist.rehydrate()
  expect(renderHook(useAreBalancesLoaded).result.current).toBe(areLoaded)
})
