import { act, renderHook } from '@testing-library/react'
import { expect, test, vi } from 'vitest'
import { orderAssetOf } from '../order/orderAsset'
import type { TradingAsset, TradingQuote } from '../tradingModel'
import { useMagicWalletTradingReview, type TradingReviewParams } from './useMagicWalletTradingReview'

const backend = vi.hoisted(() => ({
  sendPrice: (() => {}) as (price: TradingQuote) => void,
  build: vi.fn(),
}))
const params = vi.hoisted(() => ({}) as TradingReviewParams)

vi.mock('../tradingApi', () => ({
  useGetTradingQuotesApi({ onSuccessHandler }: { onSuccessHandler: typeof backend.sendPrice }) {
    backend.sendPrice = onSuccessHandler
    return {}
  },
}))
vi.mock('@/features/wallet/review/useReviewPayment', () => ({
  useReviewPayment: () => ({ confirm: (build: () => void) => build() }),
}))
vi.mock('@/features/wallet/walletUnits', () => ({
  useMagicWalletBuildTradeApi: () => ({ buildMagicWalletTrade: backend.build }),
}))
vi.mock('@/services/navigation/useOnFocus')
vi.mock('@/services/navigation/useRouteParams', () => ({ useRouteParams: () => params }))
vi.mock('@/services/navigation/useScreenNavigation', () => ({ useScreenNavigation: () => ({}) }))

test('a trade pays the amount that the review shows, also after the price has changed', () => {
  const [usdc, link] = ['USDC', 'LINK'].map(id => orderAssetOf({ id, symbol: id } as TradingAsset))
  Object.assign(params, {
    currentQuotes: { amountIn: '100', amountOut: '6.5' },
    selectedAssets: { sourceAsset: usdc, destinationAsset: link },
    quotesAssets: {},
  })
  const { result } = renderHook(useMagicWalletTradingReview)
  act(() => backend.sendPrice({ amountIn: '101', amountOut: '6.5' }))
  expect(result.current.depositInfoList[0]).toEqual({ label: 'Pay', value: '101 USDC' })
  act(() => void result.current.rightButtonProps.onPress!())
  expect(backend.build).toHaveBeenCalledExactlyOnceWith({
    sourceAssetId: 'USDC',
    destinationAssetId: 'LINK',
    amount: '101',
  })
})
