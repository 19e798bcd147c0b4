/*
 * Tests the requests for transactions and the hooks around them: paging, placeholders, filters,
 * grouping by day, polling and cancelling. The hooks run with a real query client, while `get` and
 * `post` are mocked and the clock is fake, so a test decides what the backend answers and how much
 * time passes. `history` sets up a backend with pages, and `pass` moves the clock and lets
 * responses arrive.
 */
import { focusManager } from '@tanstack/react-query'
import { act, cleanup, renderHook } from '@testing-library/react'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import type { TransactionGroup } from '@/features/customer/transactions/transactionModel'
import { queryWrapper } from '@/services/query/queryWrapper.fixture'
import {
  getTransactionDetails,
  getTransactionGroups,
  useCancelOrder,
  useTransactionDetailsApi,
  useTransactionGroupsApi,
} from './transactionApi'

/**
 * Mock factories run before the normal constants of the file exist, so the functions they use have
 * to be hoisted as well.
 */
const { get, post } = vi.hoisted(() => ({ get: vi.fn(), post: vi.fn() }))
const isFocused = vi.hoisted(() => vi.fn(() => true))
vi.mock('@/services/api/zorviApi', () => ({ zorviApi: () => ({ get, post }) }))
// Replaces only `useIsFocused`, which would otherwise need a navigator around the hook.
vi.mock('@react-navigation/native', async original => ({
  ...(await original<object>()),
  useIsFocused: isFocused,
}))

/**
 * The async version also lets promises settle, so `pass(0)` is enough for a mocked response to
 * arrive.
 */
const pass = (ms: number) => act(() => vi.advanceTimersByTimeAsync(ms))

beforeEach(() => {
  vi.useFakeTimers({ now: new Date(2026, 5, 15, 12) })
  get.mockReset()
})
afterEach(() => {
  // Unmounts the hooks while the clock is still fake, so that their polling ends before the real
  // timers return.
  cleanup()
  vi.useRealTimers()
})

/** Mocks a backend with transactions that are a minute apart, newest first, and returns them. */
function history(length: number) {
  const all = Array.from({ length }, (_, index): TransactionGroup => {
    const createdAt = new Date(Date.now() - index * 60_000).toISOString()
    return { id: `t-${index}`, createdAt, transactionStepsStatus: 'PROCESSING' }
  })
  // Slices the array anew for each request, so a test can change the returned array to change the
  // backend. Pages count from zero: page 1 with size 10 is the rows 10 to 19.
  get.mockImplementation(async (path: string) => {
    const query = new URLSearchParams(path.split('?')[1])
    const [page, size] = [Number(query.get('page')), Number(query.get('size'))]
    return { data: { data: all.slice(page * size, (page + 1) * size) } }
  })
  return all
}

test('a payment that arrives between the requests for two pages duplicates no other one', async () => {
  const all = history(15)
  const { result } = renderHook(() => useTransactionGroupsApi(), { wrapper: queryWrapper() })
  await pass(0)
  expect(result.current).toMatchObject({ page: 1, hasNextPage: true })

  // The new payment moves every row down by one. `t-9` was the last row of the first page and is
  // now at index 10, the first row of the second page, so it arrives twice.
  all.unshift({ id: 'new', createdAt: new Date().toISOString() })
  all[10]!.transactionStepsStatus = 'DONE'
  act(() => result.current.onEndReached())
  await pass(0)
  const ids = result.current.data.map(({ id }) => id)
  // `t-9` appears once, in its newer state. The new payment is missing because the first page
  // wasn't requested again. The second page has only six rows, so there is no further one.
  expect(ids).toEqual(Array.from({ length: 15 }, (_, index) => `t-${index}`))
  expect(result.current.data[9]).toMatchObject({ id: 't-9', transactionStepsStatus: 'DONE' })
  expect(result.current.hasNextPage).toBe(false)
})

test('placeholders replace the rows on the first load and on a pull, but not on a return after a night', async () => {
  const all = history(3)
  const onErrorHandler = vi.fn()
  const placeholders: boolean[] = []
  const { result } = renderHook(
    () => {
      const list = useTransactionGroupsApi({ onErrorHandler })
      // Records each render, because placeholders may be visible only for a moment between two
      // checks.
      placeholders.push(list.hasPlaceholders)
      return list
    },
    { wrapper: queryWrapper() },
  )
  /** Returns how many requests the action sent, and whether placeholders replaced the rows meanwhile. */
  async function during(action: () => void) {
    placeholders.length = 0
    get.mockClear()
    act(action)
    await pass(10)
    return [get.mock.calls.length, placeholders.includes(true)]
  }
  expect(placeholders).toEqual([true])
  await pass(10)
  // Both actions send one request, but only the pull replaces the rows with placeholders.
  expect(await during(result.current.onRefresh)).toEqual([1, true])
  expect(await during(result.current.refetchTransactionGroups)).toEqual([1, false])

  const comeBack = () => focusManager.onFocus()
  // The data has just been loaded, so a return to the app sends nothing.
  expect(await during(comeBack)).toEqual([0, false])
  await pass(8 * 3_600_000)
  // The first request after the night fails. It must neither report an error nor bring back the
  // placeholders, and the next return tries again.
  get.mockRejectedValueOnce({ message: 'No network yet' })
  expect(await during(comeBack)).toEqual([1, false])
  expect(onErrorHandler).not.toHaveBeenCalled()
  all.unshift({ id: 'new', createdAt: new Date().toISOString() })
  expect(await during(comeBack)).toEqual([1, false])
  expect(result.current.data[0]).toMatchObject({ id: 'new' })
})

test('a filter is part of the request, and its value cannot add another parameter', async () => {
  history(0)
  // Encoding turns "&" into "%26" and "=" into "%3D", so the whole text stays the value of
  // `walletId`. The filters that are null or undefined are left out.
  await getTransactionGroups(0, 10, { walletId: 'w-1&type=MAGIC_TRADE', type: null, cardId: undefined })
  expect(get).toHaveBeenLastCalledWith(
    'transaction/group/list?page=0&size=10&walletId=w-1%26type%3DMAGIC_TRADE',
  )

  // Returns the part of the path after the page size as the id, so each list shows which request
  // filled it.
  get.mockImplementation(async (path: string) => ({ data: { data: [{ id: path.split('size=10')[1] }] } }))
  // The four lists share one query client. If two of them had the same key, they would show the
  // same id. A null wallet counts as no filter, so its id is empty.
  const lists = [{ cardId: '1' }, { poolId: '1' }, { type: 'MAGIC_TRADE' }, { walletId: null }] as const
  const { result } = renderHook(() => lists.map(filters => useTransactionGroupsApi({ filters })), {
    wrapper: queryWrapper(),
  })
  await pass(0)
  expect(result.current.map(({ data }) => data.map(({ id }) => id))).toEqual([
    ['&cardId=1'],
    ['&poolId=1'],
    ['&type=MAGIC_TRADE'],
    [''],
  ])
})

test('amounts are decimal strings, even if the backend sends numbers', async () => {
  // JavaScript writes this small number as "1e-7" by default, but the result must be "0.0000001".
  // An amount that is already a string keeps its final zero.
  const sent = { id: '1', mainAmount: '2.50', networkFee: 0, cashback: { amountGiven: 0.000_000_1 } }
  const kept = { id: '1', mainAmount: '2.50', networkFee: '0', cashback: { amountGiven: '0.0000001' } }
  // The answers are used in this order: the first for the list, the second for the details.
  get.mockResolvedValueOnce({ data: { data: [sent, null] } }).mockResolvedValueOnce({ data: { data: sent } })
  expect(await getTransactionGroups(0, 10)).toEqual([kept, null])
  expect(await getTransactionDetails('1')).toEqual(kept)
})

test('days are in the time zone of the device, and a transaction without a date is listed under today', async () => {
  // The first two are an hour apart, but midnight lies between them on the device, so they belong
  // to different days.
  const days = [new Date(2026, 5, 14, 0, 30), new Date(2026, 5, 13, 23, 30), new Date(2026, 5, 13, 8)]
  const groups = days.map((day, index) => ({ id: `${index}`, createdAt: day.toISOString() }))
  get.mockResolvedValue({ data: { data: [...groups, null, { id: 'undated' }] } })
  const { result } = renderHook(() => useTransactionGroupsApi({ sortAsSections: true }), {
    wrapper: queryWrapper(),
  })
  await pass(0)
  const rows = result.current.data.map(row =>
    row.type === 'header' ? row.title : [row.data.id, row.isFirst, row.isLast],
  )
  // The undated transaction was sent last but comes first, because today is the newest day. The
  // null entry is dropped. A row that is alone in its day is both first and last.
  expect(rows).toEqual([
    '2026-06-15',
    ['undated', true, true],
    '2026-06-14',
    ['0', true, true],
    '2026-06-13',
    ['1', true, false],
    ['2', false, true],
  ])
})

test('details are polled every two seconds while the screen is in front, until they are completed', async () => {
  const groups: Record<string, TransactionGroup> = { a: { status: 'CANCELLED' }, b: { status: 'COMPLETED' } }
  get.mockImplementation(async (path: string) => ({ data: { data: groups[path.split('/').at(-1)!] } }))
  const onSuccessHandler = vi.fn()
  const { result, rerender } = renderHook(id => useTransactionDetailsApi({ id, onSuccessHandler }), {
    initialProps: 'a',
    wrapper: queryWrapper(),
  })
  await pass(5000)
  // Requests go out at 0, 2000 and 4000 ms. A cancelled transaction is still polled, since only
  // `COMPLETED` ends the polling.
  expect(get).toHaveBeenCalledTimes(3)
  expect(onSuccessHandler).toHaveBeenCalledTimes(3)

  // The mock can't make the hook render, so `rerender` is needed for it to read the new value.
  isFocused.mockReturnValue(false)
  rerender('a')
  await pass(5000)
  expect(get).toHaveBeenCalledTimes(3)

  isFocused.mockReturnValue(true)
  rerender('b')
  // The data of the previous id must not show under the new one.
  expect(result.current.data).toBeUndefined()
  await pass(5000)
  expect(result.current.data).toEqual({ status: 'COMPLETED' })
  // One request more than before, because the first answer is already completed.
  expect(get).toHaveBeenCalledTimes(4)
})

test.each([
  ['CANCELLED', 'cancelled'],
  ['PENDING', 'refused'],
])('an order that is %s after a lost response counts as %s', async (status, expected) => {
  const ended = vi.fn()
  // The request to cancel fails in both cases, so the status that is read afterwards decides.
  post.mockRejectedValue({ reqData: {} })
  get.mockResolvedValue({ data: { data: { id: 't-1', status } } })
  const handlers = {
    onSuccessHandler: () => ended('cancelled'),
    onErrorHandler: () => ended('refused'),
  }
  const { result } = renderHook(() => useCancelOrder(handlers), { wrapper: queryWrapper() })
  act(() => result.current.cancelOrder({ id: 't-1' }))
  await pass(0)
  // Exactly one handler has run, and only once.
  expect(ended.mock.calls).toEqual([[expected]])
})
