import { act, renderHook } from '@testing-library/react'
import type { View } from 'react-native'
import { expect, test, vi } from 'vitest'
import { calcDesignSize } from '@/ui/tokens'
import { useHiddenEnd } from './useHiddenEnd'

const HEIGHT = 844
/** The height of Android's status bar. */
const TOP = 48
vi.mock('@/ui/useWindowSize', () => ({ useWindowSize: () => ({ top: TOP, width: 390, height: HEIGHT }) }))

test('a toast stays above the buttons of the page, however long the list is', () => {
  const { result, rerender } = renderHook(({ isMeasuring }) => useHiddenEnd(isMeasuring), {
    initialProps: { isMeasuring: false },
  })
  const measure = (top: number, height: number) => {
    const measureInWindow: View['measureInWindow'] = tell => tell(0, top, 300, height)
    result.current.view.current = { measureInWindow } as View
    act(() => rerender({ isMeasuring: true }))
    const { hiddenEnd } = result.current
    act(() => rerender({ isMeasuring: false }))
    return hiddenEnd
  }
  expect(measure(200, 100)).toBe(0)
  expect(measure(TOP, HEIGHT - calcDesignSize(165))).toBe(0)
  expect(measure(200, HEIGHT - 200)).toBeGreaterThan(100)
})
