import { act, renderHook } from '@testing-library/react'
import { expect, test, vi } from 'vitest'
import { showError } from '@/services/messageSheet/showError'
import type { Answer } from './answers'
import { useAwaitedPress } from './useAwaitedPress'

vi.mock('@/services/messageSheet/showError')
vi.mock('@/services/navigation/useScreenMoves', () => ({
  useScreenMoves: () => ({ run: (steps: () => void) => steps() }),
}))

const pressed = (awaits: Answer) => {
  const open = vi.fn()
  const hook = renderHook(
    ({ isKnown, way }) => useAwaitedPress({ awaits: { ...awaits, isKnown }, onPress: () => open(way) }),
    { initialProps: { isKnown: awaits.isKnown, way: 'the offer' } },
  )
  act(() => void hook.result.current.press())
  return { open, ...hook }
}

test('a press goes where it leads by the answer that it waited for', async () => {
  const { open, result, rerender } = pressed({ isKnown: false, ask: () => new Promise(() => {}) })
  expect(open).not.toHaveBeenCalled()
  expect(result.current.isWaiting).toBe(true)

  await act(async () => rerender({ isKnown: true, way: 'the cashback' }))
  expect(open.mock.calls).toEqual([['the cashback']])
  expect(result.current.isWaiting).toBe(false)
})

test('a press that gets no answer says so, leads nowhere, and can be repeated', async () => {
  const { open, result } = pressed({ isKnown: false, ask: async () => undefined })
  await act(async () => {})
  expect(showError).toHaveBeenCalledOnce()
  expect(open).not.toHaveBeenCalled()
  expect(result.current.isWaiting).toBe(false)
})

test('a press that needs no answer acts at once', () => {
  expect(pressed({ isKnown: true, ask: vi.fn() }).open).toHaveBeenCalledOnce()
})
