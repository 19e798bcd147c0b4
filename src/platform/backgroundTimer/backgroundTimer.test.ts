import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { setBackgroundInterval, setBackgroundTimeout } from '.'

const MINUTE = 60_000

/** Simulates a page that the browser has frozen: time has passed, but no timer has run. */
function sleepAndReturn(ms: number) {
  vi.setSystemTime(Date.now() + ms)
  document.dispatchEvent(new Event('visibilitychange'))
}

beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers())

test('a timer that ended in the background runs once on return', () => {
  const run = vi.fn()
  setBackgroundTimeout(run, 30 * MINUTE)
  sleepAndReturn(29 * MINUTE)
  expect(run).not.toHaveBeenCalled()
  sleepAndReturn(2 * MINUTE)
  vi.advanceTimersByTime(60 * MINUTE)
  expect(run).toHaveBeenCalledTimes(1)
})

test('an interval continues after a long time in the background, until it is stopped', () => {
  const run = vi.fn()
  const stop = setBackgroundInterval(run, 30 * MINUTE)
  sleepAndReturn(300 * MINUTE)
  expect(run).toHaveBeenCalledTimes(1)
  vi.advanceTimersByTime(60 * MINUTE)
  expect(run).toHaveBeenCalledTimes(3)
  stop()
  sleepAndReturn(300 * MINUTE)
  vi.advanceTimersByTime(60 * MINUTE)
  expect(run).toHaveBeenCalledTimes(3)
})
