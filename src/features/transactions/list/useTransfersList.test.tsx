import { act, renderHook } from '@testing-library/react'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { queryWrapper } from '@/services/query/queryWrapper.fixture'
import { transactionOf } from '../transactions.fixture'
import { useTransfersList } from './useTransfersList'

const get = vi.hoisted(() => vi.fn())
vi.mock('@/services/api/zorviApi', () => ({ zorviApi: () => ({ get }) }))

beforeEach(() => void vi.useFakeTimers())
afterEach(() => {
  vi.useRealTimers()
  vi.unstubAllEnvs()
})

const RESPONSE_TIME = 100
const waitForResponse = () => act(() => vi.advanceTimersByTimeAsync(2 * RESPONSE_TIME))

it('a search runs once the first page has loaded, and on later pages from the next letter on', async () => {
  get.mockImplementation(async (path: string) => {
    await new Promise(resolve => setTimeout(resolve, RESPONSE_TIME))
    const ids = Array.from({ length: 10 }, (_, index) => `${path} ${index}`)
    return { data: { data: ids.map(id => transactionOf('MAGIC_TRADE', { id, status: 'PENDING' })) } }
  })
  const { result } = renderHook(useTransfersList, { wrapper: queryWrapper() })
  const found = () => result.current.rows.filter(row => row.type === 'item').length

  act(() => result.current.search('pend'))
  expect(found()).toBe(0)
  await waitForResponse()
  expect(found()).toBe(10)

  act(() => result.current.paging.loadMore())
  await waitForResponse()
  expect(found()).toBe(10)
  act(() => result.current.search('pendi'))
  expect(found()).toBe(20)
})

it('after a change of the time zone the list has its days, also in the search results', async () => {
  vi.stubEnv('TZ', 'Europe/Lisbon')
  const groups = [transactionOf('MAGIC_TRADE', { createdAt: '2026-06-14T20:00:00Z' })]
  get.mockResolvedValue({ data: { data: groups } })
  const { result } = renderHook(useTransfersList, { wrapper: queryWrapper() })
  await waitForResponse()
  const day = () => result.current.rows[0]
  expect(day()).toEqual({ type: 'header', title: '2026-06-14' })
  act(() => result.current.search('completed'))

  vi.stubEnv('TZ', 'Asia/Tokyo')
  act(() => void document.dispatchEvent(new Event('visibilitychange')))
  expect(day()).toEqual({ type: 'header', title: '2026-06-15' })
  act(() => result.current.search(''))
  expect(day()).toEqual({ type: 'header', title: '2026-06-15' })
})
