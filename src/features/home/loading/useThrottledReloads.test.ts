import { renderHook } from '@testing-library/react'
import { expect, test, vi } from 'vitest'
import { HOUR } from '@/services/time'
import { useThrottledReloads } from './useThrottledReloads'

test('data that was requested a moment ago is not requested again, unless the clock was set back', () => {
  vi.useFakeTimers()
  const balances = vi.fn()
  const { result } = renderHook(() => useThrottledReloads({ balances }))
  const { reload } = result.current
  reload('balances')
  vi.setSystemTime(Date.now() + 3000)
  reload('balances')
  expect(balances).toHaveBeenCalledTimes(1)

  vi.setSystemTime(Date.now() - HOUR)
  reload('balances')
  reload('balances')
  expect(balances).toHaveBeenCalledTimes(2)
  vi.useRealTimers()
})
