import { expect, test } from 'vitest'
import type { TradingAsset } from '../tradingModel'
import { marketList, trendingAmong, withSymbolLike } from './marketList'

const asset = (symbol: string, details: Partial<TradingAsset> = {}) =>
  ({ id: `id-${symbol}`, symbol, isTradeIn: true, isTradeOut: true, ...details }) as TradingAsset
const money = { isStablecoin: true, trendingFlag: 'WINNER' } as const

const assets = [
  asset('USDC', money),
  asset('USDA', money),
  asset('wETH'),
  asset('OLD', { isTradeOut: false }),
  asset('NEW', { isTradeIn: false, isTradeOut: false, trendingFlag: 'WINNER' }),
  asset('GHO', money),
  asset('BTC', { trendingFlag: 'LOOSER' }),
]
const symbolsOf = (list: TradingAsset[]) => list.map(({ symbol }) => symbol).join(' ')

test.each([
  ['nothing', undefined, 'wETH NEW BTC USDA GHO'],
  ['an empty balance', '', 'wETH NEW BTC USDA GHO'],
  ['some', '0.5', 'wETH OLD NEW BTC USDA GHO'],
])('who holds %s of what can only be sold', (_, balance, shown) => {
  const positions =
    balance === undefined ? undefined : { 'id-OLD': { balance, balanceValue: '1', pnlRate: '' } }
  expect(symbolsOf(marketList(assets, positions))).toBe(shown)
})

test('only coins trend, and any part of a symbol finds them', () => {
  expect(symbolsOf(trendingAmong(assets))).toBe('NEW')
  expect(symbolsOf(withSymbolLike('eT', assets))).toBe('wETH')
})
