import { act, renderHook } from '@testing-library/react'
import { expect, test, vi } from 'vitest'
import { useBottomSheetModal } from '@/services/messageSheet/messageSheetStore'
import { showError } from '@/services/messageSheet/showError'
import { createQueryUnit } from '@/services/query/createQueryUnit'
import { queryWrapper } from '@/services/query/queryWrapper.fixture'
import { sendToSheet, startSheet, useSheetState } from './sheetController'
import { useThrottledError } from './useThrottledError'

const shown = () => useSheetState.getState().shown.message

test.each([
  ['is ignored', false],
  ['renews its message', true],
])(
  'a repeated error %s while a message is open, and is ignored for some seconds afterwards',
  (_, keepsOpen) => {
    vi.useFakeTimers()
    const stop = startSheet(() => {})
    const fail = renderHook(() => useThrottledError({ keepsOpen })).result.current
    fail('No network')
    sendToSheet({ type: 'entering' })
    const first = shown()
    expect(first).toMatchObject({ subMessage: 'No network' })
    fail('No network')
    expect(shown() === first).toBe(!keepsOpen)

    sendToSheet({ type: 'backdropPressed' })
    fail('No network')
    sendToSheet({ type: 'closed' })
    vi.advanceTimersByTime(4000)
    fail('No network')
    expect(shown()).toBeNull()
    vi.advanceTimersByTime(1000)
    fail('No network')
    expect(shown()).toMatchObject({ subMessage: 'No network' })
    useBottomSheetModal.getState().resetIsVisibleWithContent()
    stop()
  },
)

test('a page that polls until its data has loaded shows its error later if another message is open', async () => {
  vi.useFakeTimers()
  const stop = startSheet(() => {})
  const useThing = createQueryUnit('userKyc', () => Promise.reject({ message: 'No network' }), {
    retry: false,
  })
  showError('Refused')
  sendToSheet({ type: 'entering' })
  renderHook(() => useThing({ refetchInterval: 'untilLoaded', onErrorHandler: useThrottledError() }), {
    wrapper: queryWrapper(),
  })
  await act(() => vi.advanceTimersByTimeAsync(1000))
  expect(shown()).toMatchObject({ subMessage: 'Refused' })

  sendToSheet({ type: 'closeRequested' })
  sendToSheet({ type: 'closed' })
  await act(() => vi.advanceTimersByTimeAsync(5000))
  expect(shown()).toMatchObject({ subMessage: 'No network' })
  useBottomSheetModal.getState().resetIsVisibleWithContent()
  stop()
})
