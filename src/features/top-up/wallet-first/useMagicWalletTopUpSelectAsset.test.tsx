import { act, renderHook } from '@testing-library/react'
import { expect, test, vi } from 'vitest'
import type { RampQuotes } from '@/features/customer/banking/rampApi'
import { MOCK_WALLET_BALANCES } from '@/features/customer/wallet/mockBalances'
import type { AvailableAsset, TokenBalance } from '@/features/customer/wallet/walletModel'
import { useMagicWalletStore } from '@/features/customer/wallet/walletStore'
import { useMagicWalletTopUpSelectAsset } from './useMagicWalletTopUpSelectAsset'

const world = vi.hoisted(() => ({ respond: (): Promise<RampQuotes> => Promise.resolve({}) }))

vi.mock('@/features/customer/banking/rampApi', async importOriginal => ({
  ...(await importOriginal<object>()),
  getBridgeQuote: () => world.respond(),
}))
vi.mock('@/features/external-wallets/useCloseWhenUnlinked', () => ({ useCloseWhenUnlinked: () => {} }))
vi.mock('@/features/external-wallets/wallet-connect-modal/staleSessions', () => ({
  useDisconnectOnFocus: () => {},
}))
vi.mock('@/services/messageSheet/showError')
vi.mock('@/services/navigation/useRouteParams', () => ({ useRouteParams: () => ({}) }))
vi.mock('@/services/navigation/useScreenNavigation', () => ({
  useScreenNavigation: () => ({ isInFront: () => true }),
}))
vi.mock('@/services/user/chainApi', () => ({
  useGetAvailableChains: () => ({ data: [{ id: 137, chainName: 'Polygon' }] }),
}))
vi.mock('./useAssetGroups', () => ({ useAssetGroups: () => ({ bridgeOut: [] }) }))

const [euros] = MOCK_WALLET_BALANCES.accountBalances
const eura = euros!.assetBalances[0]!
const coin = (symbol: string) =>
  ({ assetId: symbol, symbol, chain_id: 137, quote_values: {} }) as TokenBalance
const priced =
  (baseCurrencyCode: string, baseCurrencyAmount: string, total: string) => async (): Promise<RampQuotes> => ({
    quotes: [{ provider: 'ZORVI', baseCurrencyCode, baseCurrencyAmount, total, exchangeRate: '0.92' }],
    minFiatAmount: '10',
  })

test('shows a limit until a price is within it, also after a failed request', async () => {
  const { setState, getState } = useMagicWalletStore
  setState({
    magicWalletSupportedAssets: [{ id: eura.assetId } as AvailableAsset],
    topUpState: {
      ...getState().topUpState,
      amount: '5',
      destinationToken: euros!,
      props: { supportedCryptoCurrencyAssetBasedOnFiat: eura },
    },
  })
  const { result } = renderHook(useMagicWalletTopUpSelectAsset)
  async function pick(token: TokenBalance, respond = world.respond) {
    world.respond = respond
    act(() => result.current.onAssetPressHandler(token))
    await vi.waitFor(() => expect(result.current.rightButtonProps.isLoading).toBe(false))
    const { limitMessage, rightButtonProps } = result.current
    expect(rightButtonProps.disabled).toBe(!!limitMessage)
    return limitMessage && `${limitMessage.message} ${limitMessage.subMessage}`
  }

  expect(await pick(coin('POL'), priced('POL', '10', '5'))).toBe('Min. for POL on Polygon is €10')
  expect(await pick(coin('POL'), () => Promise.reject(new Error('no')))).toContain('€10')
  expect(await pick(coin('POL'), priced('POL', '20', '10'))).toBeNull()
  expect(await pick(coin('USDT'), priced('USDT', '5', '5'))).toBe('Min. for USDT on Polygon is €10.87')
  expect(await pick(coin('USDT'), priced('USDT', '15000.01', '13800'))).toContain('€15000')
  expect(await pick(eura)).toBeNull()
  // The wallet holds none of this token. The amount was typed for another token, so it is cleared.
  expect(getState().topUpState.amount).toBe('')
})
