import { PlainScreen } from '../PlainScreen.fixture'
import { fireEvent, render, screen } from '@testing-library/react'
import { useEffect } from 'react'
import { beforeEach, expect, it, vi } from 'vitest'
import { ModalList } from './ModalList'

const { route, goBack } = vi.hoisted(() => ({ route: { params: {} }, goBack: vi.fn() }))
vi.mock('@/services/navigation/useRouteParams', () => ({ useRouteParams: () => route.params }))
vi.mock('@/services/navigation/navigate', () => ({ goBack }))
vi.mock('@/services/navigation/useOnFocus', () => ({ useOnFocus: useEffect }))

const item = (symbol: string, name?: string) => ({ symbol, name, asset: { id: symbol, symbol } })
const list = [item('USDC'), item('USDT', 'Tether'), item('EURA')]
const setSelectedAssets = vi.fn()

const show = (params: object) => {
  route.params = params
  render(
    <PlainScreen>
      <ModalList />
    </PlainScreen>,
  )
}
const rows = () => screen.queryAllByRole('radio').map(row => row.dataset.testid)

beforeEach(() => {
  goBack.mockClear()
  setSelectedAssets.mockClear()
})

it('searches names and symbols and keeps their order', () => {
  show({ list, setSelectedAssets })
  const search = (value: string) =>
    fireEvent.change(screen.getByTestId('search-input'), { target: { value } })
  for (const [text, found] of [
    ['usdc', ['asset-USDC']],
    ['USD', ['asset-USDC', 'asset-USDT']],
    ['teth', ['asset-USDT']],
    ['usd ', ['asset-USDC', 'asset-USDT']],
    [' usd', []],
    ['', ['asset-USDC', 'asset-USDT', 'asset-EURA']],
  ] as const) {
    search(text)
    expect(rows()).toEqual(found)
  }
})

it('reports only a new selection, and closes with every press', () => {
  show({ list, setSelectedAssets, selectedAssets: list[0] })
  fireEvent.click(screen.getByTestId('asset-USDC'))
  expect([setSelectedAssets.mock.calls.length, goBack.mock.calls.length]).toEqual([0, 1])
  fireEvent.click(screen.getByTestId('asset-EURA'))
  expect(setSelectedAssets).toHaveBeenCalledWith(list[2])
  expect(goBack).toHaveBeenCalledTimes(2)
})

it.each([{}, { list: 'text', setSelectedAssets: 'text' }])('closes when opened with %j', params => {
  show(params)
  expect(goBack).toHaveBeenCalledTimes(1)
  expect(rows()).toEqual([])
})
