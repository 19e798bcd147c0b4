import { beforeEach, expect, test } from 'vitest'
import { MOCK_WALLET_BALANCES } from '@/features/customer/wallet/mockBalances'
import type { AvailableAsset, TokenBalance } from '@/features/customer/wallet/walletModel'
import { useMagicWalletStore } from '@/features/customer/wallet/walletStore'
import { chooseSourceToken, createTopUpFilter } from './sourceToken'

const [euros, dollars] = MOCK_WALLET_BALANCES.accountBalances.map(({ assetBalances }) => assetBalances)
const tokenOf = (account: TokenBalance[] | undefined, symbol: string) =>
  account!.find(token => token.symbol === symbol)!
const [eura, usdc, usda, usdt] = [
  tokenOf(euros, 'EURA'),
  tokenOf(dollars, 'USDC'),
  tokenOf(dollars, 'USDA'),
  tokenOf(dollars, 'USDT'),
]
const elsewhere = { ...usdc, assetId: 'usdc-on-ethereum', chain_id: 1 }
const catalogue = (...tokens: TokenBalance[]) =>
  tokens.map(({ assetId }) => ({ id: assetId }) as AvailableAsset)

beforeEach(() => useMagicWalletStore.setState({ magicWalletSupportedAssets: catalogue(eura, usdc, usdt) }))

test.each([
  ['a token of the same account arrives as it is', usdt, usdc, [usda], false, usdt],
  ['one of the other account is converted', usdt, eura, [eura], true, eura],
  [
    'one from elsewhere becomes the preferred token of the account',
    elsewhere,
    usdc,
    [usdc, usda],
    true,
    usda,
  ],
  ['or what there is', elsewhere, usdc, [eura, usdc], true, usdc],
  ['and nothing changes when there is nothing', elsewhere, usdt, [], true, usdt],
])('%s', (_, token, target, deliverable, isBridge, arriving) => {
  const { setTopUpState } = useMagicWalletStore.getState()
  setTopUpState('props', { supportedCryptoCurrencyAssetBasedOnFiat: target })
  expect(chooseSourceToken(token, catalogue(...deliverable), [])).toBe(isBridge)
  const { sourceToken, props } = useMagicWalletStore.getState().topUpState
  expect(sourceToken).toBe(token)
  expect(props?.supportedCryptoCurrencyAssetBasedOnFiat.assetId).toBe(arriving.assetId)
})

test('a token can top up an account that it belongs to, or that it can be converted for', () => {
  const usable = (target: TokenBalance, bridgeOut: TokenBalance[]) =>
    [eura, usdt, usda, elsewhere]
      .filter(
        createTopUpFilter({
          target,
          supported: catalogue(eura, usdc, usdt),
          bridgeIn: catalogue(elsewhere),
          bridgeOut: catalogue(...bridgeOut),
        }),
      )
      .map(({ symbol, chain_id }) => `${symbol} ${chain_id}`)
  expect(usable(usdc, [usdc])).toEqual(['USDT 42161', 'USDC 1'])
  expect(usable(eura, [usdc])).toEqual(['EURA 42161'])
})
