import { afterEach, expect, test, vi } from 'vitest'
import { otherTabs } from './index.web'

type Request = (name: string, options: { signal: AbortSignal }, begin: () => Promise<void>) => unknown

const useLocks = (request: Request) => vi.stubGlobal('navigator', { locks: { request } })

afterEach(() => vi.unstubAllGlobals())

test('a tab whose turn does not come begins when its patience ends', async () => {
  useLocks(
    (_, { signal }) =>
      new Promise((_, reject) => signal.addEventListener('abort', () => reject(signal.reason))),
  )
  await expect(otherTabs.withLock('renewal', async () => 'done', 10)).resolves.toBe('done')
})

test('a tab gives its turn away once the others can see what it has stored, and does nothing twice', async () => {
  const giveAway = vi.fn()
  useLocks((_, __, begin) => begin().then(giveAway))
  const work = vi.fn().mockRejectedValue(new Error('no'))
  await expect(otherTabs.withLock('renewal', work)).rejects.toThrow('no')
  expect(giveAway).not.toHaveBeenCalled()
  await vi.waitFor(() => expect(giveAway).toHaveBeenCalled())
  expect(work).toHaveBeenCalledOnce()
})
