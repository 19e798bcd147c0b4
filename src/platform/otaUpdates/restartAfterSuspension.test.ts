import { expect, test, vi } from 'vitest'
import { restartAfterSuspension } from './restartAfterSuspension'

test('only an absence that was long enough restarts the app', () => {
  vi.useFakeTimers()
  const page = vi.spyOn(document, 'visibilityState', 'get')
  const goAwayFor = (seconds: number) => {
    page.mockReturnValue('hidden')
    document.dispatchEvent(new Event('visibilitychange'))
    vi.setSystemTime(Date.now() + seconds * 1000)
    page.mockReturnValue('visible')
    document.dispatchEvent(new Event('visibilitychange'))
  }
  const restart = vi.fn(async () => {})
  restartAfterSuspension(600, restart)
  goAwayFor(400)
  goAwayFor(400)
  expect(restart).not.toHaveBeenCalled()
  goAwayFor(600)
  expect(restart).toHaveBeenCalledTimes(1)
  vi.useRealTimers()
})
