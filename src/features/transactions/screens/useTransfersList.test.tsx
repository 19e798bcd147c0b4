/*
 * Runs `useTransfersList` against a mocked backend whose responses the test releases by hand. That
 * fixes the order of typing, loading and rendering.
 */
import { act, renderHook } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import { queryWrapper } from '@/services/query/queryWrapper.fixture'
import type { TransactionGroup } from '../transactionModel'
import { transactionOf } from '../transactions.fixture'
import { useTransfersList } from './useTransfersList'

const get = vi.hoisted(() => vi.fn())
vi.mock('@/services/api/zorviApi', () => ({ zorviApi: () => ({ get }) }))

it('whoever types before the first page is there finds in it, and later pages count from the next letter on', async () => {
  // Each request replaces `answer` with its own resolver, so `answer` must be called after the
  // request was sent and before the next one.
  let answer = (_: TransactionGroup[]) => {}
  get.mockImplementation(async () => ({
    data: { data: await new Promise<TransactionGroup[]>(resolve => (answer = resolve)) },
  }))
  // The page number is part of the id, so rows of different pages don't count as the same
  // transaction.
  const pageOf = (number: number) =>
    Array.from({ length: 10 }, (_, index) =>
      transactionOf('MAGIC_TRADE', { id: `${number}-${index}`, status: 'PENDING' }),
    )
  const { result } = renderHook(useTransfersList, { wrapper: queryWrapper() })
  const found = () => result.current.rows.filter(row => row.type === 'item').length

  act(() => result.current.search('pend'))
  expect(found()).toBe(0)
  await act(async () => answer(pageOf(0)))
  await vi.waitFor(() => expect(found()).toBe(10))

  act(() => result.current.loadMore())
  await act(async () => answer(pageOf(1)))
  await vi.waitFor(() => expect(result.current.isLoadingMore).toBe(false))
  expect(found()).toBe(10)
  // The new letter searches both loaded pages, which makes 20 rows.
  act(() => result.current.search('pendi'))
  expect(found()).toBe(20)
})
