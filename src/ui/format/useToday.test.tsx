import { act, cleanup, render, renderHook } from '@testing-library/react'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { DAY, HOUR, MINUTE } from '@/services/time'
import { localDayOf } from './dates'
import { useToday } from './useToday'

beforeEach(() => {
  vi.stubEnv('TZ', 'Europe/Lisbon')
  vi.useFakeTimers({ now: new Date(2026, 9, 24, 23, 58, 30) })
})
afterEach(() => {
  cleanup()
  vi.useRealTimers()
  vi.unstubAllEnvs()
})

const advance = (ms: number) => act(() => vi.advanceTimersByTime(ms))
const returnToApp = () => act(() => void document.dispatchEvent(new Event('visibilitychange')))

test('the day ends at midnight, also if it has 25 hours', () => {
  const { result } = renderHook(useToday)
  const day = () => localDayOf(result.current)
  advance(MINUTE)
  expect(day()).toBe('2026-10-24')
  advance(MINUTE / 2)
  expect(day()).toBe('2026-10-25')
  advance(25 * HOUR - 1)
  expect(day()).toBe('2026-10-25')
  advance(1)
  expect(day()).toBe('2026-10-26')
})

test.each<[string, () => unknown, () => unknown, string]>([
  [
    'a phone has slept through midnight',
    () => vi.setSystemTime(Date.now() + HOUR),
    returnToApp,
    '2026-10-25',
  ],
  [
    'a computer has slept through midnight',
    () => vi.setSystemTime(Date.now() + HOUR),
    () => advance(MINUTE),
    '2026-10-25',
  ],
  ['the clock was set back', () => vi.setSystemTime(Date.now() - DAY), () => advance(MINUTE), '2026-10-23'],
  ['the customer has flown east', () => vi.stubEnv('TZ', 'Asia/Tokyo'), returnToApp, '2026-10-25'],
])('%s', (_, change, notice, day) => {
  const { result } = renderHook(useToday)
  change()
  notice()
  expect(localDayOf(result.current)).toBe(day)
})

test('a long list has one timer, renders again only at midnight, and leaves no timer behind', () => {
  const rendered = vi.fn()
  function Row() {
    rendered(useToday())
    return null
  }
  const { unmount } = render(Array.from({ length: 1000 }, (_, index) => <Row key={index} />))
  expect(vi.getTimerCount()).toBe(1)
  advance(MINUTE)
  returnToApp()
  expect(rendered).toHaveBeenCalledTimes(1000)
  expect(vi.getTimerCount()).toBe(1)
  advance(HOUR)
  expect(rendered).toHaveBeenCalledTimes(2000)
  unmount()
  expect(vi.getTimerCount()).toBe(0)
})
