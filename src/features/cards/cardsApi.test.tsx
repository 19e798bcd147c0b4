import { act, cleanup, renderHook } from '@testing-library/react'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import type { UserCard } from '@/features/customer/cards/cardModel'
import { queryWrapper } from '@/services/query/queryWrapper.fixture'
import { useUserCardsApi } from './cardsApi'

const get = vi.hoisted(() => vi.fn())
vi.mock('@/services/api/zorviApi', () => ({ zorviApi: () => ({ get }) }))

const respondWith = (cards: UserCard[]) => get.mockResolvedValue({ data: { data: cards } })
const pass = (seconds: number) => act(() => vi.advanceTimersByTimeAsync(seconds * 1000))

beforeEach(() => {
  vi.useFakeTimers()
  get.mockReset()
})
afterEach(() => {
  cleanup()
  vi.useRealTimers()
})

function showCards() {
  return renderHook(() => useUserCardsApi(), { wrapper: queryWrapper() }).result
}

test('refetches an empty list six times, and starts again after a failure', async () => {
  respondWith([])
  const cards = showCards()
  await pass(30)
  expect(get).toHaveBeenCalledTimes(7)

  get.mockRejectedValueOnce({ message: 'No answer' })
  await act(() => cards.current.refetch())
  respondWith([{ id: 'c-1' }])
  await pass(30)
  expect(get).toHaveBeenCalledTimes(9)
  expect(cards.current.data).toEqual([{ id: 'c-1' }])
})

test('does not refetch automatically if no list has ever loaded', async () => {
  get.mockRejectedValue({ message: 'No answer' })
  const cards = showCards()
  await pass(5)
  await act(() => cards.current.refetch())
  await pass(30)
  expect(get).toHaveBeenCalledTimes(2)
})

test('stops refetching if the backend keeps failing', async () => {
  respondWith([])
  showCards()
  await pass(2.5)
  get.mockRejectedValue({ message: 'No answer' })
  await pass(60)
  // Three empty lists, then the failure, which restarts the count, then six more requests.
  expect(get).toHaveBeenCalledTimes(10)
})

test('several components share the refetches of an empty list', async () => {
  get.mockImplementation(async () => {
    await new Promise(resolve => setTimeout(resolve, 100))
    return { data: { data: [] } }
  })
  renderHook(() => [useUserCardsApi(), useUserCardsApi(), useUserCardsApi()], { wrapper: queryWrapper() })
  await pass(30)
  expect(get).toHaveBeenCalledTimes(7)
})
