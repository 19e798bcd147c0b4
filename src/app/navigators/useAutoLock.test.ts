import { focusManager } from '@tanstack/react-query'
import { renderHook } from '@testing-library/react'
import { Platform } from 'react-native'
import { afterEach, expect, test, vi } from 'vitest'
import type { AppActivity, AppStateListener } from '@/platform/appState/contract'
import { lock } from '@/services/session/lock'
import { useAutoLock } from './useAutoLock'

const listeners = vi.hoisted(() => new Set<AppStateListener>())
vi.mock('@/platform/appState', () => ({
  currentAppState: () => 'active',
  onAppStateChange(listener: AppStateListener) {
    listeners.add(listener)
    return () => listeners.delete(listener)
  },
}))

afterEach(() => void vi.restoreAllMocks())

test.each<{ os: string; states: AppActivity[]; isPinDue?: boolean; refetches: number }>([
  { os: 'ios', states: ['inactive', 'background', 'active'], refetches: 1 },
  { os: 'ios', states: ['inactive', 'active'], refetches: 0 },
  { os: 'android', states: ['background', 'active'], refetches: 1 },
  { os: 'android', states: ['background', 'active'], isPinDue: true, refetches: 0 },
  { os: 'web', states: ['background', 'active'], refetches: 0 },
])('old data is refetched on a return to a phone: %o', async ({ os, states, isPinDue, refetches }) => {
  vi.spyOn(Platform, 'OS', 'get').mockReturnValue(os as typeof Platform.OS)
  const onFocus = vi.spyOn(focusManager, 'onFocus')
  const { unmount } = renderHook(useAutoLock)
  if (isPinDue) lock.require()
  for (const state of states) for (const listener of listeners) listener(state)
  await Promise.resolve()
  expect(onFocus).toHaveBeenCalledTimes(refetches)

  lock.release()
  await Promise.resolve()
  expect(onFocus).toHaveBeenCalledTimes(isPinDue ? 1 : refetches)
  unmount()
})
