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

const pass = (ms: number) => act(() => vi.advanceTimersByTime(ms))
const comeBack = () => act(() => void document.dispatchEvent(new Event('visibilitychange')))

test('the day ends at midnight, also one of 25 hours', () => {
  const { result } = renderHook(useToday)
  const day = () => localDayOf(result.current)
  pass(MINUTE)
  expect(day()).toBe('2026-10-24')
  pass(MINUTE / 2)
  expect(day()).toBe('2026-10-25')
  pass(25 * HOUR - 1)
  expect(day()).toBe('2026-10-25')
  pass(1)
  expect(day()).toBe('2026-10-26')
})

test.each<[string, () => unknown, () => unknown, string]>([
  ['a phone has slept through midnight', () => vi.setSystemTime(Date.now() + HOUR), comeBack, '2026-10-25'],
  ['so has a computer', () => vi.setSystemTime(Date.now() + HOUR), () => pass(MINUTE), '2026-10-25'],
  ['the clock was set back', () => vi.setSystemTime(Date.now() - DAY), () => pass(MINUTE), '2026-10-23'],
  ['the customer has flown east', () => vi.stubEnv('TZ', 'Asia/Tokyo'), comeBack, '2026-10-25'],
])('%s', (_, change, notice, day) => {
  const { result } = renderHook(useToday)
  change()
  notice()
  expect(localDayOf(result.current)).toBe(day)
})

test('a long list has one timer, is drawn anew at midnight alone, and leaves nothing behind', () => {
  const drawn = vi.fn()
  function Row() {
    drawn(useToday())
    return null
  }
  const { unmount } = render(Array.from({ length: 1000 }, (_, index) => <Row key={index} />))
  expect(vi.getTimerCount()).toBe(1)
  pass(MINUTE)
  comeBack()
  expect(drawn).toHaveBeenCalledTimes(1000)
  expect(vi.getTimerCount()).toBe(1)
  pass(HOUR)
  expect(drawn).toHaveBeenCalledTimes(2000)
  unmount()
  expect(vi.getTimerCount()).toBe(0)
})
