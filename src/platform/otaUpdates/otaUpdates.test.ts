import { expect, test, vi } from 'vitest'
import { SYNC_STATUS, type SyncOptions } from './contract'
import { oneAtATime } from './oneAtATime'

const options = {} as SyncOptions
const { CHECKING_FOR_UPDATE, SYNC_IN_PROGRESS, UP_TO_DATE } = SYNC_STATUS

test('a second synchronisation is refused until the first has succeeded or failed', async () => {
  const work = vi.fn(async (_, onStatus: (status: number) => void) => {
    onStatus(CHECKING_FOR_UPDATE)
    return UP_TO_DATE
  })
  const sync = oneAtATime(work)
  const [first, second] = [vi.fn(), vi.fn()]

  const results = await Promise.all([sync(options, first, vi.fn()), sync(options, second, vi.fn())])
  expect(results).toEqual([UP_TO_DATE, SYNC_IN_PROGRESS])
  expect(first.mock.calls).toEqual([[CHECKING_FOR_UPDATE], [UP_TO_DATE]])
  expect(second.mock.calls).toEqual([[SYNC_IN_PROGRESS]])

  work.mockRejectedValueOnce(new Error('offline'))
  await expect(sync(options, first, vi.fn())).rejects.toThrow('offline')
  expect(await sync(options, first, vi.fn())).toBe(UP_TO_DATE)
})
