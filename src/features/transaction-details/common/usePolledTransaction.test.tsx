import { act, cleanup, renderHook } from '@testing-library/react'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import type { TransactionGroup } from '@/features/customer/transactions/transactionModel'
import { useBottomSheetModal } from '@/services/messageSheet/messageSheetStore'
import { queryWrapper } from '@/services/query/queryWrapper.fixture'
import { usePolledTransaction } from './usePolledTransaction'

const get = vi.hoisted(() => vi.fn())
const routeParams: TransactionGroup = { id: 'a', status: 'PENDING', flow: 'VAULT_LIST' }
vi.mock('@/services/api/zorviApi', () => ({ zorviApi: () => ({ get }) }))
vi.mock('@/services/navigation/useRouteParams', () => ({ useRouteParams: () => routeParams }))
vi.mock('@react-navigation/native', async original => ({
  ...(await original<object>()),
  useIsFocused: () => true,
}))

const pass = (ms: number) => act(() => vi.advanceTimersByTimeAsync(ms))
const respondWith = (group: TransactionGroup | null) => get.mockResolvedValue({ data: { data: group } })
const scrollTo = vi.fn()

beforeEach(() => void vi.useFakeTimers())
afterEach(() => {
  cleanup()
  vi.useRealTimers()
})

function show(...props: Parameters<typeof usePolledTransaction>) {
  const { result } = renderHook(() => usePolledTransaction(...props), { wrapper: queryWrapper() })
  Object.assign(result.current.scrollViewRef, { current: { scrollTo } })
  return result
}

test('the page scrolls to the top only when the transaction has made progress', async () => {
  respondWith(null)
  const result = show()
  expect(result.current.transactionInfo).toEqual(routeParams)
  await pass(0)
  expect(result.current.transactionInfo).toEqual(routeParams)

  respondWith({ id: 'a', status: 'PENDING', mainAmount: '5' })
  await pass(4000)
  expect(result.current.transactionInfo).toEqual({ id: 'a', status: 'PENDING', mainAmount: '5' })
  expect(scrollTo).not.toHaveBeenCalled()

  respondWith({ id: 'a', status: 'PENDING', transactionSteps: [{ step: 'Sent', status: 'COMPLETED' }] })
  await pass(4000)
  expect(result.current.currentStep).toBe('Sent')
  expect(scrollTo).toHaveBeenCalledTimes(1)
})

test('a response can be merged into the route parameters', async () => {
  respondWith({ id: 'a', status: 'COMPLETED' })
  const result = show({ keepsParams: true })
  await pass(0)
  expect(result.current.transactionInfo).toEqual({ id: 'a', status: 'COMPLETED', flow: 'VAULT_LIST' })
})

test('a repeated error does not replace an open message', async () => {
  get.mockRejectedValue({ message: 'No such transaction' })
  const { getState } = useBottomSheetModal
  getState().showModalWithMessage({ message: 'Read me' })
  show()
  await pass(4000)
  expect(getState().isVisibleWithContent).toMatchObject({ message: 'Read me' })

  getState().resetIsVisibleWithContent()
  await pass(2000)
  expect(getState().isVisibleWithContent).toMatchObject({ subMessage: 'No such transaction' })
})
