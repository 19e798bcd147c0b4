/*
 * Tests the waiting list hooks with a mocked API client, so that the real request and query code
 * runs in between. One test follows the chain from check to counter, the other the fallback for
 * missing progress.
 */
import { act, renderHook, waitFor } from '@testing-library/react'
import { beforeEach, expect, it, vi } from 'vitest'
import { queryWrapper } from '@/services/query/queryWrapper.fixture'
import { useProductsProgressApi, useSubscribedProductsAndCounterApi } from './waitlistApi'

/**
 * Vitest moves `vi.mock` above the imports, so the mocks must be created with `vi.hoisted` to
 * exist by then.
 */
const { post, get } = vi.hoisted(() => ({ post: vi.fn(), get: vi.fn() }))
vi.mock('@/services/api/zorviApi', () => ({ zorviApi: () => ({ post, get }) }))

// Without `void` the mock would be returned, and Vitest would call it as a cleanup function.
beforeEach(() => void post.mockReset())

it.each([
  ['answered', async () => ({ products: ['CASH_OUT'] }), ['CASH_OUT']],
  ['refused', () => Promise.reject({ reqData: {}, statusCode: 500 }), []],
])('a check that is %s is followed by one general counter', async (_, response, products) => {
  post.mockImplementation(async path => ({
    data: { data: path === 'waitlist/check' ? await response() : { counter: 57 } },
  }))
  const { result } = renderHook(() => useSubscribedProductsAndCounterApi(), { wrapper: queryWrapper() })
  expect(result.current).toMatchObject({ data: { products: [], counter: 0 }, subscriberPosition: 0 })
  act(() => result.current.getSubscribedProductsAndCounter({ email: 'a@b.c' }))
  await waitFor(() => expect(result.current.data).toEqual({ products, counter: 57 }))
  // JSON drops undefined fields, which shows that neither request names a product.
  expect(JSON.parse(JSON.stringify(post.mock.calls))).toEqual([
    ['waitlist/check', { email: 'a@b.c' }],
    ['waitlist/counter', {}],
  ])
  expect(result.current.subscriberPosition).toBe(0)
})

// Only null brings the five fallback entries. An empty list is a real answer and stays empty.
it.each([
  [null, 5],
  [[], 0],
])('a roll-out response of %j gives %i products', async (data, count) => {
  get.mockResolvedValue({ data: { data } })
  const { result } = renderHook(() => useProductsProgressApi(), { wrapper: queryWrapper() })
  await waitFor(() => expect(result.current.isLoading).toBe(false))
  expect(result.current.data).toHaveLength(count)
})
