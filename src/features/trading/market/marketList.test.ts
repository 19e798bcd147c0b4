import { expect, test } from 'vitest'
import type { TradingAsset } from '../tradingModel'
import { marketList, trendingAmong, withSymbolLike } from './marketList'

const asset = (symbol: string, details: Partial<TradingAsset> = {}) =>
  ({ id: `id-${symbol}`, symbol, isTradeIn: true, isTradeOut: true, ...details }) as TradingAsset
const stablecoin = { isStablecoin: true, trendingFlag: 'WINNER' } as const

const assets = [
  asset('USDC', stablecoin),
  asset('USDA', stablecoin),
  asset('wETH'),
  asset('OLD', { isTradeOut: false }),
  asset('NEW', { isTradeIn: false, isTradeOut: false, trendingFlag: 'WINNER' }),
  asset('GHO', stablecoin),
  asset('BTC', { trendingFlag: 'LOOSER' }),
]
const symbolsOf = (list: TradingAsset[]) => list.map(({ symbol }) => symbol).join(' ')

test.each([
  ['missing', undefined, 'wETH NEW BTC USDA GHO'],
  ['empty', '', 'wETH NEW BTC USDA GHO'],
  ['0.5', '0.5', 'wETH OLD NEW BTC USDA GHO'],
])('lists a sell-only coin to its holders only: balance %s', (_, balance, shown) => {
  const positions =
    balance === undefined ? undefined : { 'id-OLD': { balance, balanceValue: '1', pnlRate: '' } }
  expect(symbolsOf(marketList(assets, positions))).toBe(shown)
})

test('only coins are trending, and any part of a symbol finds them', () => {
  expect(symbolsOf(trendingAmong(assets))).toBe('NEW')
  expect(symbolsOf(withSymbolLike('eT', assets))).toBe('wETH')
})
