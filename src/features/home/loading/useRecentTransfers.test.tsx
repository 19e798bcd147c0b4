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

it('asks for a list that was refused until there is one, and tells of the first refusal and of those asked for', async () => {
  const pass = (seconds: number) => act(() => vi.advanceTimersByTimeAsync(seconds * 1000))
  const tellFailure = vi.fn()
  get.mockRejectedValue({ message: 'Not now' })
  const { result } = renderHook(() => useRecentTransfers('1', tellFailure), { wrapper: queryWrapper() })
  act(() => result.current.reload())
  await pass(11)
  expect(get).toHaveBeenCalledTimes(3)
  expect(tellFailure).toHaveBeenCalledOnce()
  act(() => result.current.reload())
  await pass(1)
  expect(tellFailure).toHaveBeenCalledTimes(2)

  get.mockResolvedValue({ data: { data: [] } })
  await pass(20)
  expect(result.current.isNotLoaded).toBe(false)
  expect(get).toHaveBeenCalledTimes(5)
})
