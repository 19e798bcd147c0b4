import { act, renderHook } from '@testing-library/react'
import { beforeEach, expect, it, vi } from 'vitest'
import type { BridgeQuoteRequest, RampQuotes } from '@/features/customer/banking/rampApi'
import { useMagicWalletStore, type TokenOnChain } from '@/features/customer/wallet/walletStore'
import { useAmounts } from './useAmounts'
import { useBridgeRoad } from './useBridgeRoad'

const world = vi.hoisted(() => ({
  asked: [] as unknown[],
  answer: (() => Promise.resolve({})) as (amount: string) => Promise<RampQuotes>,
}))

vi.mock('@/features/customer/banking/rampApi', async importOriginal => ({
  ...(await importOriginal<object>()),
  getBridgeQuote: ({ quoteCurrencyAmount }: BridgeQuoteRequest) => {
    world.asked.push(quoteCurrencyAmount)
    return world.answer(String(quoteCurrencyAmount))
  },
}))
vi.mock('@react-navigation/native', async importOriginal => ({
  ...(await importOriginal<object>()),
  useIsFocused: () => true,
}))
vi.mock('@/services/navigation/useScreenNavigation', () => ({
  useScreenNavigation: () => ({ isInFront: () => true }),
}))

/** One coin costs 100. */
const price = async (total: string): Promise<RampQuotes> => ({
  quotes: [{ provider: 'ZORVI', baseCurrencyAmount: String(Number(total) / 100), total }],
  minFiatAmount: '10',
})

function open() {
  const { result } = renderHook(() => {
    const amounts = useAmounts()
    return { ...amounts, ...useBridgeRoad(amounts) }
  })
  return {
    type: (text: string) =>
      act(() => {
        result.current.setSelectedAmount(amounts => ({ ...amounts, quote: text }))
        result.current.road.onTyped(text)
      }),
    empty: () => act(() => result.current.road.onNothing()),
    changeAccount: () => act(() => result.current.startAnew()),
    price: () => result.current.zorviQuote?.total,
    limit: () => result.current.problem?.invalid.value,
    shown: () => Object.values(result.current.selectedAmount).join(' / '),
    canReview: () => result.current.road.canReview && !result.current.road.isAwaited,
  }
}

const wait = (milliseconds: number) => act(() => vi.advanceTimersByTimeAsync(milliseconds))
const stored = () => useMagicWalletStore.getState().topUpState.amount

beforeEach(() => {
  vi.useFakeTimers()
  Object.assign(world, { asked: [], answer: price })
  const sourceToken = { assetId: 'coin', balance: '2' } as TokenOnChain
  useMagicWalletStore.setState(({ topUpState }) => ({
    topUpState: { ...topUpState, amount: '', sourceToken },
  }))
})

it('leads on only with a price of what was typed last', async () => {
  const { type, shown, canReview } = open()
  type('50')
  await wait(1200)
  expect([shown(), stored(), canReview()]).toEqual(['0.5 / 50', '50', true])

  world.answer = () => Promise.reject(new Error('no'))
  type('70')
  await wait(1200)
  // The other amount belonged to the previous price, so it is cleared.
  expect([shown(), canReview()]).toEqual([' / 70', false])
  world.answer = price
  await wait(5000)
  expect([stored(), canReview()]).toEqual(['70', true])

  type('300')
  await wait(1200)
  expect([shown(), stored(), canReview()]).toEqual(['3 / 300', '70', false])
})

it('asks for nothing more once the field is empty, or its sum was too small, and tells the least', async () => {
  const { type, empty, shown, limit } = open()
  type('50')
  await wait(1200)
  empty()
  await wait(20_000)
  expect(world.asked).toEqual(['50'])

  world.answer = () => price('0')
  type('0.001')
  await wait(20_000)
  expect([world.asked, shown(), limit()]).toEqual([['50', '0.001'], ' / ', '10.00'])
})

it('tells no price of the account before as one of the new account', async () => {
  const { type, changeAccount, price: told, shown } = open()
  type('50')
  await wait(1200)
  expect(told()).toBe('50')
  changeAccount()
  expect([told(), shown()]).toEqual([undefined, ' / '])
})
