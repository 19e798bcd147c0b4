import { renderHook, waitFor } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import { useKycStore } from '@/features/customer/identity/kycStore'
import { queryWrapper } from '@/services/query/queryWrapper.fixture'
import { useIsKycLoaded } from './useIsKycLoaded'

const get = vi.hoisted(() => vi.fn())
vi.mock('@react-navigation/native', async original => ({
  ...(await original<object>()),
  useIsFocused: () => true,
}))
vi.mock('@/services/api/zorviApi', () => ({ zorviApi: () => ({ get }) }))

it('waits for the first request only, and polls after an error until the server responds', async () => {
  vi.useFakeTimers({ shouldAdvanceTime: true })
  get.mockRejectedValueOnce({ reqData: {} }).mockResolvedValue({ data: {} })
  const { result } = renderHook(() => useIsKycLoaded(), { wrapper: queryWrapper() })
  expect(result.current).toBe(false)
  await waitFor(() => expect(result.current).toBe(true))
  expect(useKycStore.getState().isFetched).toBe(false)
  await vi.advanceTimersByTimeAsync(6000)
  expect(useKycStore.getState().isFetched).toBe(true)
  await vi.advanceTimersByTimeAsync(20_000)
  vi.useRealTimers()
  expect(get).toHaveBeenCalledTimes(2)
})
