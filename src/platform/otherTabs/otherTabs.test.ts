import { afterEach, expect, test, vi } from 'vitest'
import { otherTabs } from './index.web'

type Request = (name: string, options: { signal: AbortSignal }, begin: () => Promise<void>) => unknown

const useLocks = (request: Request) => vi.stubGlobal('navigator', { locks: { request } })

afterEach(() => vi.unstubAllGlobals())

test('a tab that does not get the lock starts after the timeout', async () => {
  useLocks(
    (_, { signal }) =>
      new Promise((_, reject) => signal.addEventListener('abort', () => reject(signal.reason))),
  )
  await expect(otherTabs.withLock('renewal', async () => 'done', 10)).resolves.toBe('done')
})

test('a tab releases the lock once the others can see what it has stored, and runs its work only once', async () => {
  const onRelease = vi.fn()
  useLocks((_, __, begin) => begin().then(onRelease))
  const work = vi.fn().mockRejectedValue(new Error('no'))
  await expect(otherTabs.withLock('renewal', work)).rejects.toThrow('no')
  expect(onRelease).not.toHaveBeenCalled()
  await vi.waitFor(() => expect(onRelease).toHaveBeenCalled())
  expect(work).toHaveBeenCalledOnce()
})
