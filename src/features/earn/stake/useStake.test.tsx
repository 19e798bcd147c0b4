import { QueryClient } from '@tanstack/react-query'
import { act, renderHook, waitFor } from '@testing-library/react'
import { beforeEach, expect, it, vi } from 'vitest'
import type { YieldPool } from '@/features/customer/savings/poolsApi'
import { useMagicWalletStore } from '@/features/customer/wallet/walletStore'
import { queryWrapper } from '@/services/query/queryWrapper.fixture'
import { choosePool } from '../choosePool'
import type { StakeTimeframeOption } from '../stakeApi'
import { useStake } from './useStake'

const get = vi.hoisted(() => vi.fn())
vi.mock('@/services/api/zorviApi', () => ({ zorviApi: () => ({ get }) }))
const showError = vi.fn()

const euros: YieldPool = { id: 'p-eur', name: 'EUR Vault', status: 'ACTIVE', apy: '4' }
const staked = { ...euros, userStakeId: 's-eur' }
const chosen = () => useMagicWalletStore.getState().earnState

/** What the backend responds with now. An `Error` makes the request fail. */
let answers: { pools: YieldPool[]; stake: unknown }

beforeEach(() => {
  showError.mockClear()
  get.mockReset().mockImplementation(async (path: string) => {
    const answer = path === 'yield/pools' ? answers.pools : answers.stake
    if (answer instanceof Error) throw answer
    return { data: { data: answer } }
  })
})

const valued = (stakeValue: string) => ({
  quoteAssets: [{ id: 'eur' }],
  stakeValues: { eur: stakeValue },
  signs: { eur: '€' },
  histories: { eur: [] },
})

const newClient = () => new QueryClient({ defaultOptions: { queries: { retry: false } } })

const renderStake = (pool: YieldPool, client = newClient()) => {
  choosePool(pool)
  return renderHook(
    ({ option }: { option: StakeTimeframeOption }) => useStake(chosen().pool!, option, showError),
    {
      wrapper: queryWrapper(client),
      initialProps: { option: '1W' },
    },
  )
}
const valueIn = (info: ReturnType<typeof useStake>['info']) => info?.stakeValues?.eur

it('finds the stake of a first deposit, and keeps the last answer until another timeframe has one', async () => {
  answers = { pools: [euros], stake: valued('100') }
  const { result, rerender } = renderStake(euros)
  act(() => result.current.load())
  await waitFor(() => expect(get).toHaveBeenCalledTimes(1))
  expect(chosen().pool).toEqual(euros)

  answers.pools = [staked]
  act(() => result.current.load())
  await waitFor(() => expect(chosen().pool).toEqual(staked))
  rerender({ option: '1W' })
  act(() => result.current.load())
  await waitFor(() => expect(valueIn(result.current.info)).toBe('100'))
  expect(chosen().poolFiatSymbol).toBe('€')

  answers.stake = valued('101')
  rerender({ option: '1M' })
  expect(valueIn(result.current.info)).toBe('100')
  act(() => result.current.load())
  await waitFor(() => expect(valueIn(result.current.info)).toBe('101'))

  answers.stake = new Error('Refused')
  rerender({ option: '1Y' })
  act(() => result.current.load())
  await waitFor(() => expect(showError).toHaveBeenCalled())
  expect(valueIn(result.current.info)).toBe('101')
})

it('tells the currency of sums that an earlier visit was told', async () => {
  answers = { pools: [staked], stake: valued('100') }
  const client = newClient()
  const visit = () => renderStake(staked, client)
  const first = visit()
  act(() => first.result.current.load())
  await waitFor(() => expect(chosen().poolFiatSymbol).toBe('€'))
  first.unmount()

  choosePool({ id: 'p-usd' })
  expect(chosen().poolFiatSymbol).toBe('')
  expect(valueIn(visit().result.current.info)).toBe('100')
  expect(chosen().poolFiatSymbol).toBe('€')
})

it('a stake that is gone shows nothing, and any other refusal its message', async () => {
  const refusal = new Error('Refused')
  answers = { pools: [staked], stake: refusal }
  const { result, rerender } = renderStake(staked)
  act(() => result.current.load())
  await waitFor(() => expect(showError).toHaveBeenCalledTimes(1))
  expect(chosen().pool).toEqual(staked)

  answers.pools = [euros]
  act(() => result.current.load())
  await waitFor(() => expect(chosen().pool).toEqual(euros))
  rerender({ option: '1W' })
  expect(result.current.info).toBeUndefined()
  expect(showError).toHaveBeenCalledTimes(1)
})

it('an answer that comes late leaves a pool alone that was chosen meanwhile', async () => {
  answers = { pools: [staked], stake: null }
  const { result } = renderStake(euros)
  const dollars = { ...euros, id: 'p-usd' }
  act(() => {
    result.current.load()
    choosePool(dollars)
  })
  await waitFor(() => expect(get.mock.settledResults).toHaveLength(1))
  await act(() => new Promise(resolve => setTimeout(resolve)))
  expect(chosen().pool).toEqual(dollars)
})
