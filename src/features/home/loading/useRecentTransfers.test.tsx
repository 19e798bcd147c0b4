import { act, renderHook } from '@testing-library/react'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { queryWrapper } from '@/services/query/queryWrapper.fixture'
import { useRecentTransfers } from './useRecentTransfers'

const get = vi.hoisted(() => vi.fn())
vi.mock('@/services/api/zorviApi', () => ({ zorviApi: () => ({ get }) }))
vi.mock('@/services/navigation/useScreenNavigation', () => ({
  useScreenNavigation: () => ({ isInFront: () => true }),
}))

beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers())

it('retries a list that failed to load, and shows only the first failure and those of a manual reload', async () => {
  const pass = (seconds: number) => act(() => vi.advanceTimersByTimeAsync(seconds * 1000))
  const showFailure = vi.fn()
  get.mockRejectedValue({ message: 'Not now' })
  const { result } = renderHook(() => useRecentTransfers('1', showFailure), { wrapper: queryWrapper() })
  act(() => result.current.reload())
  await pass(11)
  expect(get).toHaveBeenCalledTimes(3)
  expect(showFailure).toHaveBeenCalledOnce()
  act(() => result.current.reload())
  await pass(1)
  expect(showFailure).toHaveBeenCalledTimes(2)

  get.mockResolvedValue({ data: { data: [] } })
  await pass(20)
  expect(result.current.isNotLoaded).toBe(false)
  expect(get).toHaveBeenCalledTimes(5)
})
