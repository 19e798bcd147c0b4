import { renderHook } from '@testing-library/react'
import { expect, test, vi } from 'vitest'
import { sendToSheet, startSheet, useSheetState } from './sheetController'
import { useThrottledError } from './useThrottledError'

const shown = () => useSheetState.getState().shown.message

test('a repeated error is ignored while a message is open, and for some seconds after the user has closed it', () => {
  vi.useFakeTimers()
  const stop = startSheet(() => {})
  const fail = renderHook(useThrottledError).result.current
  fail('No network')
  sendToSheet({ type: 'entering' })
  const first = shown()
  expect(first).toMatchObject({ subMessage: 'No network' })
  fail('No network')
  expect(shown()).toBe(first)

  sendToSheet({ type: 'backdropPressed' })
  fail('No network')
  sendToSheet({ type: 'closed' })
  vi.advanceTimersByTime(4000)
  fail('No network')
  expect(shown()).toBeNull()
  vi.advanceTimersByTime(1000)
  fail('No network')
  expect(shown()).toMatchObject({ subMessage: 'No network' })
  stop()
})
