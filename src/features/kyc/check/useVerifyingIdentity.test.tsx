import { act, cleanup, renderHook } from '@testing-library/react'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { replace } from '@/services/navigation/navigate'
import { queryWrapper } from '@/services/query/queryWrapper.fixture'
import { useVerifyingIdentity } from './useVerifyingIdentity'

const get = vi.hoisted(() => vi.fn())
const isFocused = vi.hoisted(() => vi.fn())
vi.mock('@/services/api/zorviApi', () => ({ zorviApi: () => ({ get }) }))
vi.mock('@/services/navigation/navigate', () => ({ replace: vi.fn() }))
vi.mock('@react-navigation/native', async original => ({
  ...(await original<object>()),
  useIsFocused: isFocused,
}))

const respondWith = (status: string) => Promise.resolve({ data: { data: { status } } })
const pass = (seconds: number) => act(() => vi.advanceTimersByTimeAsync(seconds * 1000))

beforeEach(() => {
  vi.resetAllMocks()
  vi.useFakeTimers()
  isFocused.mockReturnValue(true)
})
afterEach(() => {
  cleanup()
  vi.useRealTimers()
})

const wait = () => renderHook(() => useVerifyingIdentity(), { wrapper: queryWrapper() })

test('a passed review is shown at once, or on the way back from another page', async () => {
  get.mockImplementation(() => respondWith('IN_REVIEW'))
  const page = wait()
  await pass(3)
  isFocused.mockReturnValue(false)
  page.rerender()
  get.mockImplementation(() => respondWith('VERIFIED'))
  await pass(2)
  expect(replace).not.toHaveBeenCalled()

  isFocused.mockReturnValue(true)
  page.rerender()
  expect(replace).toHaveBeenCalledExactlyOnceWith('KYC_PROCESSING')
})

test.each([
  ['is still running', () => respondWith('IN_REVIEW'), 12],
  ['fails to load', () => Promise.reject(new Error('No network')), 12],
  ['gets no response', () => new Promise(() => {}), 15],
])('the result page opens all the same if the review %s', async (_, respond, seconds) => {
  get.mockImplementation(respond)
  wait()
  await pass(seconds - 0.1)
  expect(replace).not.toHaveBeenCalled()
  await pass(0.2)
  expect(replace).toHaveBeenCalledExactlyOnceWith('KYC_PROCESSING')
})
