import { renderHook } from '@testing-library/react'
import { beforeEach, expect, test, vi } from 'vitest'
import { secureStorage } from '@/services/storage/secureStorage'
import { LOCAL_STORAGE_KEYS } from '@/services/storage/storageKeys'
import { useAppRatingStore } from './appRatingStore'
import { useTriggerAppRating } from './useTriggerAppRating'

const isEnabled = vi.hoisted(() => vi.fn())
vi.mock('@/services/flags/featureFlags', () => ({ useFeatureFlags: () => ({ isEnabled }) }))

const { hasUserTriggeredNativeAppRating: rated, lastTimeAppRatingPrompted: last } =
  LOCAL_STORAGE_KEYS.insecure
const HOUR = 3_600_000
const hoursAgo = (hours: number) => new Date(Date.now() - hours * HOUR).toISOString()

beforeEach(() => {
  isEnabled.mockReturnValue(true)
  useAppRatingStore.setState({ showAppRatingModal: false })
  for (const key of [rated, last]) secureStorage.remove(key)
})

const trigger = () => renderHook(() => useTriggerAppRating()).result.current.triggerAppRatingFlow()
const isAsked = () => useAppRatingStore.getState().showAppRatingModal

test.each([
  ['was never asked', undefined, true],
  ['was asked almost 31 days ago', hoursAgo(31 * 24 - 1), false],
  ['was asked 31 days ago', hoursAgo(31 * 24 + 1), true],
  ['was asked in the future', hoursAgo(-24), false],
  ['has an unreadable time', 'yesterday', false],
])('decides whether to ask a customer who %s', async (_, time, expected) => {
  if (time) secureStorage.set(last, time)
  await trigger()
  expect(isAsked()).toBe(expected)
})

test('asks nobody after the store’s prompt or without the flag, and no screen asks twice', async () => {
  secureStorage.set(rated, 'true')
  await trigger()
  expect(isAsked()).toBe(false)

  secureStorage.remove(rated)
  isEnabled.mockReturnValue(false)
  await trigger()
  expect(isAsked() || secureStorage.get(last)).toBeFalsy()

  isEnabled.mockReturnValue(true)
  const { result } = renderHook(() => useTriggerAppRating())
  await result.current.triggerAppRatingFlow()
  expect(isAsked()).toBe(true)
  useAppRatingStore.getState().setShowAppRatingModal(false)
  await result.current.triggerAppRatingFlow()
  expect(isAsked()).toBe(false)
})
