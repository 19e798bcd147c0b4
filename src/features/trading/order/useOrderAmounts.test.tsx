import { act, renderHook } from '@testing-library/react'
import { beforeEach, expect, it, vi } from 'vitest'
import type { TradingQuoteRequest } from '../tradingApi'
import type { TradingAsset, TradingQuote } from '../tradingModel'
import { orderAssetOf, type OrderPair } from './orderAsset'
import { useOrderAmounts } from './useOrderAmounts'

const world = vi.hoisted(() => ({
  asked: [] as TradingQuoteRequest[],
  answer: {} as TradingQuote,
  reviewIsPriced: (() => {}) as (answer: TradingQuote) => void,
}))

vi.mock('../tradingApi', () => ({
  getTradingQuote(question: TradingQuoteRequest) {
    world.asked.push(question)
    return Promise.resolve(world.answer)
  },
  useGetTradingQuotesApi({ onSuccessHandler }: { onSuccessHandler: typeof world.reviewIsPriced }) {
    world.reviewIsPriced = onSuccessHandler
  },
}))
vi.mock('@/services/navigation/useScreenNavigation', () => ({
  useScreenNavigation: () => ({ isInFront: () => true }),
}))

const [usdc, link] = ['USDC', 'LINK'].map(id => orderAssetOf({ id, symbol: id } as TradingAsset))
const complete: OrderPair = { sourceAsset: usdc, destinationAsset: link }

function open(first: OrderPair = complete) {
  const hook = renderHook(pair => useOrderAmounts(pair, true, () => {}), { initialProps: first })
  return {
    ...hook,
    screen: hook.result,
    shown: () => Object.values(hook.result.current.selectedAmount).join(' / '),
    edit: (side: 'base' | 'quote', amount: string) => act(() => hook.result.current.edit(side, amount)),
  }
}

const wait = (ms: number) => act(() => vi.advanceTimersByTimeAsync(ms))

beforeEach(() => {
  vi.useFakeTimers()
  Object.assign(world, { asked: [], answer: { amountIn: '100', amountOut: '6.5', minFiatAmount: '5' } })
})

it('follows the market until there is nothing to ask', async () => {
  const { shown, edit } = open()
  edit('base', '100')
  await wait(1200)
  world.answer = { amountIn: '100', amountOut: '6.4' }
  await wait(5000)
  expect([shown(), world.asked.length]).toEqual(['100 / 6.4', 2])

  for (const text of ['', '0']) {
    edit('base', text)
    await wait(20_000)
    expect([shown(), world.asked.length]).toEqual([`${text} / `, 2])
  }
})

it('empties both fields for a price of nothing, and waits for another sum', async () => {
  const { screen, shown, edit } = open()
  world.answer = { amountIn: '0.01', amountOut: 0, minFiatAmount: '5' }
  edit('base', '0.01')
  await wait(20_000)
  expect([shown(), world.asked.length, screen.current.isPriced]).toEqual([' / ', 1, false])
  expect(screen.current.invalidAmount).toEqual({ type: 'Min.', value: '5' })
})

it('prices anew what was entered for another pair, and shows no price of the last one meanwhile', async () => {
  const { screen, shown, edit } = open()
  edit('base', '100')
  await wait(1200)
  edit('quote', '20')
  act(() => void screen.current.requote('sourceAsset'))
  expect([shown(), screen.current.quote, screen.current.isPriced]).toEqual([' / 20', null, false])
  await wait(100)
  expect(world.asked.at(-1)).toMatchObject({ amountOut: '20' })
  act(() => void screen.current.requote('sourceAsset'))
  expect(shown()).toBe('100 / ')
})

it('asks what was typed once both sides are there, and shows the newest price of its review', async () => {
  const { screen, shown, edit, rerender } = open({ destinationAsset: link })
  edit('quote', '6.5')
  await wait(1200)
  expect([shown(), world.asked.length]).toEqual([' / 6.5', 0])
  rerender(complete)
  await wait(0)
  expect(world.asked).toEqual([{ sourceAssetId: 'USDC', destinationAssetId: 'LINK', amountOut: '6.5' }])
  expect([shown(), screen.current.isPriced]).toEqual(['100 / 6.5', true])

  act(() => world.reviewIsPriced({ amountIn: '101', amountOut: '6.5' }))
  expect(shown()).toBe('101 / 6.5')
})
