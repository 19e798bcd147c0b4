import { act, renderHook } from '@testing-library/react'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { queryWrapper } from '@/services/query/queryWrapper.fixture'
import { useOrderCardStore } from './orderCardStore'
import { useOrderCard } from './useOrderCard'

const get = vi.hoisted(() => vi.fn())
vi.mock('@/services/api/zorviApi', () => ({ zorviApi: () => ({ get }) }))
vi.mock('@/features/wallet/signing/usePortalHqUtits', () => ({
  usePortalHqUtits: () => ({ cardSignerChecker: vi.fn() }),
}))
vi.mock('./useSendOrder', () => ({ useSendOrder: () => ({ isOrdering: false }) }))
vi.mock('@react-navigation/native', async original => ({
  ...(await original<object>()),
  useIsFocused: () => true,
}))

beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers())

test('cards can only be ordered once both lists have loaded, and the lists are polled until then', async () => {
  const refused = new Set(['cards/products', 'cards/all'])
  get.mockImplementation(async (path: string) => {
    if (refused.has(path)) throw { reqData: {}, statusCode: 500, message: 'Not now' }
    return { data: { data: [{ id: '1', type: 'VIRTUAL' }] } }
  })
  const { result } = renderHook(useOrderCard, { wrapper: queryWrapper() })
  const later = () => act(() => vi.advanceTimersByTimeAsync(6000))
  await later()
  expect(result.current.isLoadingCardProducts).toBe(true)

  refused.delete('cards/products')
  await later()
  expect(result.current).toMatchObject({ isLoadingCardProducts: false, orderButton: { isLoading: true } })

  refused.clear()
  await later()
  expect(result.current.orderButton).toMatchObject({ isLoading: false, isDisabled: true })
})

test('one press orders a virtual card, while other cards have pages of their own for that', () => {
  get.mockResolvedValue({ data: { data: [] } })
  const { result } = renderHook(useOrderCard, { wrapper: queryWrapper() })
  const isPayment = (type: 'VIRTUAL' | 'PLASTIC' | 'METAL') => {
    act(() => useOrderCardStore.getState().setSelectedCardType(type))
    return result.current.orderButton.isPayment
  }
  expect([isPayment('METAL'), isPayment('PLASTIC'), isPayment('VIRTUAL')]).toEqual([false, false, true])
})

test('a card of a type that was ordered just now, or that this version does not know, can not be ordered', async () => {
  get.mockImplementation(async (path: string) => ({
    data: { data: path === 'cards/products' ? [{ type: 'VIRTUAL' }, { type: 'WOODEN' }] : [] },
  }))
  for (const type of ['VIRTUAL', 'PLASTIC'] as const) useOrderCardStore.getState().confirmCard(type)
  const { result } = renderHook(useOrderCard, { wrapper: queryWrapper() })
  await act(() => vi.advanceTimersByTimeAsync(100))
  expect(result.current.types).toEqual(['VIRTUAL'])
  expect(result.current.orderButton).toMatchObject({ text: 'Max. 1 Free Virtual', isDisabled: true })
  useOrderCardStore.setState({ confirmedCardTypes: [] })
})
