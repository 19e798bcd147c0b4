import { renderHook, waitFor } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import { queryWrapper } from '@/services/query/queryWrapper.fixture'
import { useIsKycLoaded } from './useIsKycLoaded'

const get = vi.hoisted(() => vi.fn())
vi.mock('@react-navigation/native', async original => ({
  ...(await original<object>()),
  useIsFocused: () => true,
}))
vi.mock('@/services/api/zorviApi', () => ({ zorviApi: () => ({ get }) }))

it('polls after an error until the server responds, even if there is no record', async () => {
  vi.useFakeTimers({ shouldAdvanceTime: true })
  get.mockRejectedValueOnce({ reqData: {} }).mockResolvedValue({ data: {} })
  const { result } = renderHook(() => useIsKycLoaded(), { wrapper: queryWrapper() })
  await vi.advanceTimersByTimeAsync(1000)
  expect(result.current).toBe(false)
  await vi.advanceTimersByTimeAsync(5000)
  await waitFor(() => expect(result.current).toBe(true))
  await vi.advanceTimersByTimeAsync(20_000)
  vi.useRealTimers()
  expect(get).toHaveBeenCalledTimes(2)
})
