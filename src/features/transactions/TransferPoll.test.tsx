import { act, render, screen } from '@testing-library/react'
import { useEffect, useEffectEvent } from 'react'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import type { TransactionGroup } from '@/features/customer/transactions/transactionModel'
import { queryWrapper } from '@/services/query/queryWrapper.fixture'
import { RecentTransfers } from './list/RecentTransfers'
import { useTransactionGroupsApi } from './transactionApi'
import { transactionOf } from './transactions.fixture'

const get = vi.hoisted(() => vi.fn())
const isFocused = vi.hoisted(() => vi.fn(() => true))
vi.mock('@/services/api/zorviApi', () => ({ zorviApi: () => ({ get }) }))
vi.mock('@react-navigation/native', async original => ({
  ...(await original<object>()),
  useIsFocused: isFocused,
}))

beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers())

const pass = (ms: number) => act(() => vi.advanceTimersByTimeAsync(ms))

const LIST = 'transaction/group/list?page=0&size=10'
const pending = { status: 'PENDING', transactionStepsStatus: 'PROCESSING' } as const
const exchange = transactionOf('MAGIC_EXCHANGE', { id: 'exchange', ...pending })
/** Newest first, as the backend sends them. */
const groups: TransactionGroup[] = [
  transactionOf('MAGIC_WALLET_CARD_PAYMENT', { id: 'card', ...pending }),
  transactionOf('BANK_ON_RAMP', { id: 'order', ...pending, transactionStepsStatus: 'WAITING' }),
  exchange,
]

test('a list polls a pending transfer until it is done, also after a failed refetch', async () => {
  get.mockImplementation(async (path: string) => ({
    data: { data: path === LIST ? [...groups] : groups.find(({ id }) => path.endsWith(id!)) },
  }))
  const sentRequests = () => get.mock.calls.splice(0).map(([path]) => path)
  const onErrorHandler = vi.fn()

  /** Like the home screen, it has `enabled: false` and fetches its list on demand. */
  function Page() {
    const list = useTransactionGroupsApi({ enabled: false, onErrorHandler })
    const load = useEffectEvent(() => list.refetchTransactionGroups())
    useEffect(() => load(), [])
    return <RecentTransfers transactions={list.data} />
  }
  const { rerender } = render(<Page />, { wrapper: queryWrapper() })
  await pass(3000)
  const details = 'transaction/by/group/exchange'
  expect(sentRequests()).toEqual([LIST, details, details])

  groups[2] = { ...exchange, status: 'COMPLETED', transactionStepsStatus: 'DONE' }
  const respond = get.getMockImplementation()!
  get.mockImplementation((path: string) =>
    path === LIST ? Promise.reject({ message: 'No' }) : respond(path),
  )
  await pass(2000)
  expect(sentRequests()).toEqual([details, LIST])
  expect(onErrorHandler).not.toHaveBeenCalled()
  expect(screen.getByText('Supermercado')).toBeTruthy()

  get.mockImplementation(respond)
  await pass(2000)
  expect(sentRequests()).toEqual([details, LIST, 'transaction/by/group/order'])
  await pass(9000)
  expect(sentRequests()).toEqual([])

  // If the list never shows the progress that the details show, the refetches stop after a while.
  get.mockImplementation(async (path: string) => {
    const { data } = await respond(path)
    return { data: path === LIST ? data : { data: { ...data.data, transactionStepsStatus: 'PROCESSING' } } }
  })
  await pass(120_000)
  expect(sentRequests().filter(path => path === LIST)).toHaveLength(5)

  isFocused.mockReturnValue(false)
  rerender(<Page />)
  await pass(60_000)
  expect(sentRequests()).toEqual([])
})
