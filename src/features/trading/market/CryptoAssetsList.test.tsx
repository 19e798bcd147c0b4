import { render } from '@testing-library/react'
import type { ReactElement } from 'react'
import { expect, it, vi } from 'vitest'
import { PlainScreen } from '@/ui/PlainScreen.fixture'
import type { TradingAsset } from '../tradingModel'
import { CryptoAssetsList } from './CryptoAssetsList'

const rendered: (string | undefined)[] = []
vi.mock('@/ui/rows/CellItem', () => ({
  CellItem: ({ title, topValue }: { title?: string; topValue?: string }) => {
    rendered.push(`${title} ${topValue}`)
    return null
  },
}))
// The real `FlashList` renders no rows in a test, because elements have no size there.
vi.mock('@shopify/flash-list', () => ({
  FlashList: ({ data, renderItem }: { data: TradingAsset[]; renderItem: (row: object) => ReactElement }) =>
    data.map((item, index) => <div key={item.id}>{renderItem({ item, index })}</div>),
}))
vi.mock('@/services/navigation/navigate', () => ({ navigate: vi.fn() }))

it('renders only the rows whose price has changed', () => {
  const list = ['BTC', 'ETH', 'UNI'].map(symbol => ({ id: symbol, symbol }) as TradingAsset)
  const onAssetPress = () => {}
  const listAt = (prices: Record<string, string>) => (
    <CryptoAssetsList
      list={list}
      tradingLatestMarketPrices={Object.fromEntries(
        Object.entries(prices).map(([id, price]) => [id, { price }]),
      )}
      onAssetPress={onAssetPress}
      header={<p>Search</p>}
    />
  )
  const { rerender } = render(listAt({ BTC: '64250.2', ETH: '0.0123' }), { wrapper: PlainScreen })
  expect(rendered.splice(0)).toEqual(['BTC 64 250.2', 'ETH 0.012', 'UNI –'])
  rerender(listAt({ BTC: '64250.2', ETH: '0.0223' }))
  expect(rendered).toEqual(['ETH 0.022'])
})
