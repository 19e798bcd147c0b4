import { act, renderHook } from '@testing-library/react'
import { expect, test, vi } from 'vitest'
import { showError } from '@/services/messageSheet/showError'
import type { LoadState } from './loadStates'
import { usePressWhenLoaded } from './usePressWhenLoaded'

vi.mock('@/services/messageSheet/showError')
vi.mock('@/services/navigation/useScreenNavigation', () => ({
  useScreenNavigation: () => ({ run: (steps: () => void) => steps() }),
}))

const pressed = (requires: LoadState) => {
  const open = vi.fn()
  const hook = renderHook(
    ({ isLoaded, way }) =>
      usePressWhenLoaded({ requires: { ...requires, isLoaded }, onPress: () => open(way) }),
    { initialProps: { isLoaded: requires.isLoaded, way: 'the offer' } },
  )
  act(() => void hook.result.current.press())
  return { open, ...hook }
}

test('a press waits for the data, and then acts on it', async () => {
  const { open, result, rerender } = pressed({ isLoaded: false, load: () => new Promise(() => {}) })
  expect(open).not.toHaveBeenCalled()
  expect(result.current.isWaiting).toBe(true)

  await act(async () => rerender({ isLoaded: true, way: 'the cashback' }))
  expect(open.mock.calls).toEqual([['the cashback']])
  expect(result.current.isWaiting).toBe(false)
})

test('a press whose data does not load shows an error, opens nothing, and can be repeated', async () => {
  const { open, result } = pressed({ isLoaded: false, load: async () => undefined })
  await act(async () => {})
  expect(showError).toHaveBeenCalledOnce()
  expect(open).not.toHaveBeenCalled()
  expect(result.current.isWaiting).toBe(false)
})

test('a press whose data is loaded acts at once', () => {
  expect(pressed({ isLoaded: true, load: vi.fn() }).open).toHaveBeenCalledOnce()
})
