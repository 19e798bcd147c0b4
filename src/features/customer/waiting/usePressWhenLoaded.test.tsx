import { act, renderHook } from '@testing-library/react'
import { expect, test, vi } from 'vitest'
import { showError } from '@/services/messageSheet/showError'
import type { LoadState } from './loadStates'
import { usePressWhenLoaded } from './usePressWhenLoaded'

vi.mock('@/services/messageSheet/showError')
vi.mock('@/services/navigation/useScreenNavigation', () => ({
  useScreenNavigation: () => ({ run: (steps: () => void) => steps() }),
}))

const pressed = (awaits: LoadState) => {
  const open = vi.fn()
  const hook = renderHook(
    ({ isKnown: isLoaded, way }) =>
      usePressWhenLoaded({ requires: { ...awaits, isLoaded }, onPress: () => open(way) }),
    { initialProps: { isKnown: awaits.isLoaded, way: 'the offer' } },
  )
  act(() => void hook.result.current.press())
  return { open, ...hook }
}

test('a press goes where it leads by the answer that it waited for', async () => {
  const { open, result, rerender } = pressed({ isLoaded: false, load: () => new Promise(() => {}) })
  expect(open).not.toHaveBeenCalled()
  expect(result.current.isWaiting).toBe(true)

  await act(async () => rerender({ isKnown: true, way: 'the cashback' }))
  expect(open.mock.calls).toEqual([['the cashback']])
  expect(result.current.isWaiting).toBe(false)
})

test('a press that gets no answer says so, leads nowhere, and can be repeated', async () => {
  const { open, result } = pressed({ isLoaded: false, load: async () => undefined })
  await act(async () => {})
  expect(showError).toHaveBeenCalledOnce()
  expect(open).not.toHaveBeenCalled()
  expect(result.current.isWaiting).toBe(false)
})

test('a press that needs no answer acts at once', () => {
  expect(pressed({ isLoaded: true, load: vi.fn() }).open).toHaveBeenCalledOnce()
})
