import { renderHook } from '@testing-library/react'
import { expect, test, vi } from 'vitest'
import { useBottomSheetModal } from '@/services/messageSheet/messageSheetStore'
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
