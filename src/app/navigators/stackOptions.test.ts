import { act, renderHook } from '@testing-library/react'
import { Platform } from 'react-native'
import { expect, test } from 'vitest'
import { statusBar } from '@/platform/statusBar/index.ios'
import { useStackOptions } from './stackOptions'

test.each([
  ['ios', ['dark', 'light', 'dark']],
  ['android', [undefined, undefined, undefined]],
])('on %s a screen sets the style of the status bar to %j', (os, expected) => {
  const { OS } = Platform
  Platform.OS = os as typeof OS
  const { result } = renderHook(useStackOptions)
  const styles = [result.current.statusBarStyle]
  for (const style of ['light-content', 'dark-content'] as const) {
    act(() => statusBar.setStyle(style))
    styles.push(result.current.statusBarStyle)
  }
  Platform.OS = OS
  expect(styles).toEqual(expected)
})
