import { act, renderHook, waitFor } from '@testing-library/react'
import { expect, test, vi } from 'vitest'
import type { LoadState } from './loadStates'
import { usePressWhenLoaded } from './usePressWhenLoaded'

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
  const { open, result, rerender } = pressed({ isLoaded: false, response: () => new Promise(() => {}) })
  expect(open).not.toHaveBeenCalled()
  expect(result.current.isWaiting).toBe(true)

  await act(async () => rerender({ isLoaded: true, way: 'the cashback' }))
  expect(open.mock.calls).toEqual([['the cashback']])
  expect(result.current.isWaiting).toBe(false)
})

test('a press whose request fails acts without the data', async () => {
  const { open, result } = pressed({ isLoaded: false, response: async () => undefined })
  expect(open).not.toHaveBeenCalled()
  await waitFor(() => expect(open).toHaveBeenCalledOnce())
  expect(result.current.isWaiting).toBe(false)
})

test.each([
  ['data is loaded', true],
  ['data is not in flight', false],
])('a press whose %s acts at once', (_, isLoaded) => {
  expect(pressed({ isLoaded, response: () => undefined }).open).toHaveBeenCalledOnce()
})

test('a press also waits for a promise of its action', async () => {
  let end = () => {}
  const onPress = () => new Promise<void>(resolve => (end = resolve))
  const { result } = renderHook(() => usePressWhenLoaded({ onPress }))
  act(() => result.current.press())
  expect(result.current.isWaiting).toBe(true)
  await act(async () => end())
  expect(result.current.isWaiting).toBe(false)
})
