import { expect, test } from 'vitest'
import type { MagicWalletAccount } from '@/features/customer/wallet/walletModel'
import type { TokenOnChain, TopUpState } from '@/features/customer/wallet/walletStore'
import { bridgeOrderOf, transferOf } from './payment'
import { reviewedTopUp } from './reviewedTopUp'

const token = (assetId: string) =>
  ({
    assetId,
    symbol: 'USDC',
    token_address: '0xheld',
    decimals: 6,
    chain_id: 1,
    is_native_crypto: false,
  }) as TokenOnChain

const chosen: TopUpState = {
  amount: '50',
  destinationToken: { accountName: 'EUR' } as MagicWalletAccount,
  sourceToken: token('usdc'),
  paymentMethod: null,
  props: { supportedCryptoCurrencyAssetBasedOnFiat: { assetId: 'eura' } },
}
const bridged = reviewedTopUp(chosen)!
const direct = reviewedTopUp({ ...chosen, amount: '50.1234567', sourceToken: token('eura') })!
const own = { walletId: 'own', address: '0xown' }
const quote = { provider: 'ZORVI', baseCurrencyAmount: '54.35' } as const

test('without all choices there is nothing to review, as when a link opens the page', () => {
  expect(reviewedTopUp({ ...chosen, sourceToken: null })).toBeUndefined()
  expect(reviewedTopUp({ ...chosen, destinationToken: null })).toBeUndefined()
  expect(reviewedTopUp({ ...chosen, props: { supportedCryptoCurrencyAssetBasedOnFiat: {} } })).toBeUndefined()
})

test('places no order without a price or a wallet', () => {
  expect(bridgeOrderOf(bridged, quote, 'linked', own)).toEqual({
    sourceAssetId: 'usdc',
    destinationAssetId: 'eura',
    sourceAssetAmount: 54.35,
    sourceWalletId: 'linked',
    destinationWalletId: 'own',
  })
  expect(bridgeOrderOf(bridged, undefined, 'linked', own)).toBeUndefined()
  expect(bridgeOrderOf(bridged, { ...quote, baseCurrencyAmount: '0' }, 'linked', own)).toBeUndefined()
  expect(bridgeOrderOf(bridged, quote, 'linked', { ...own, walletId: '' })).toBeUndefined()
  expect(bridgeOrderOf(bridged, quote, 'linked', { ...own, address: '' })).toBeUndefined()
})

test("pays an order as it was placed, and sends a token without an order to the app's own wallet", () => {
  const order = {
    mainAmount: '54.351234',
    mainAmountAsset: { symbol: 'USDC', address: '0xordered', decimals: '6' },
    depositDetails: { walletAddress: '0xdeposit' },
  }
  expect(transferOf(bridged, order, own)).toMatchObject({
    payee: '0xdeposit',
    amount: '54.351234',
    token: { address: '0xordered', decimals: '6', chainId: 1 },
  })
  // Without an order there is no payee, because the app's own wallet would lose a token that has to be converted.
  expect(transferOf(bridged, undefined, own).payee).toBeUndefined()
  expect(transferOf(direct, undefined, own)).toMatchObject({
    payee: '0xown',
    amount: '50.123456',
    token: { address: '0xheld', decimals: 6 },
  })
  expect(transferOf(direct, undefined, { ...own, walletId: '' }).payee).toBeUndefined()
})
