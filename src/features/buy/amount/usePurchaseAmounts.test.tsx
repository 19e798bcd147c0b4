import { act, renderHook } from '@testing-library/react'
import { beforeEach, expect, it, vi } from 'vitest'
import type { RampQuoteRequest, RampQuotes } from '@/features/customer/banking/rampApi'
import type { AvailableAsset } from '@/features/customer/wallet/walletModel'
import type { RampPaymentMethods } from '../payment-methods/paymentMethodsApi'
import { usePurchaseAmounts } from './usePurchaseAmounts'
import type { PurchasePair } from './usePurchasePair'

const world = vi.hoisted(() => ({
  asked: [] as RampQuoteRequest[],
  answer: {} as RampQuotes,
  refuses: false,
  methodsArrive: (() => {}) as (methods: RampPaymentMethods) => void,
  reviewIsPriced: (() => {}) as (answer: RampQuotes) => void,
}))

vi.mock('@/features/customer/banking/rampApi', async importOriginal => ({
  ...(await importOriginal<object>()),
  getBuyQuote: (request: RampQuoteRequest) => {
    world.asked.push(request)
    return world.refuses ? Promise.reject(new Error('no')) : Promise.resolve(world.answer)
  },
  useGetBuyQuote: ({ onSuccessHandler }: { onSuccessHandler: typeof world.reviewIsPriced }) => {
    world.reviewIsPriced = onSuccessHandler
  },
}))
vi.mock('../payment-methods/paymentMethodsApi', () => ({
  useGetPaymentMethods: ({ onSuccessHandler }: { onSuccessHandler: typeof world.methodsArrive }) => {
    world.methodsArrive = onSuccessHandler
  },
}))
vi.mock('@/services/navigation/useScreenNavigation', () => ({
  useScreenNavigation: () => ({ isInFront: () => true }),
}))

const method = { paymentMethod: 'SEPA', paymentDisplayName: 'Bank transfer', paymentEta: '' }
const methods = { EUR: [method] }
const asset = (symbol: string) => ({ symbol, chainSymbol: symbol }) as AvailableAsset
const complete = { coin: asset('ETH'), fiat: asset('EUR'), method }

const own = (baseCurrencyAmount: string, total: string): RampQuotes => ({
  quotes: [{ provider: 'ZORVI', baseCurrencyAmount, total }],
  minFiatAmount: '10',
})

function open(pair: Partial<PurchasePair> = complete) {
  const hook = renderHook(given => usePurchaseAmounts(given as PurchasePair, () => {}), {
    initialProps: pair,
  })
  return {
    ...hook,
    screen: hook.result,
    shown: () => Object.values(hook.result.current.selectedAmount).join(' / '),
    arrive: () => act(() => world.methodsArrive(methods)),
  }
}

const wait = () => act(() => vi.advanceTimersByTimeAsync(1200))

beforeEach(() => {
  vi.useFakeTimers()
  Object.assign(world, { asked: [], refuses: false, answer: own('0.12', '300') })
})

it('starts with the default amount and its price, only once', async () => {
  const { screen, shown, arrive } = open()
  expect(screen.current.showCustomLoader).toBe('sourceAsset')
  await arrive()
  await wait()
  expect(world.asked).toMatchObject([{ baseCurrencyCode: 'ETH', quoteCurrencyAmount: '300' }])
  expect([shown(), screen.current.showCustomLoader]).toEqual(['0.12 / 300', ''])

  act(() => screen.current.handleFetchQuote('quote', '50'))
  await arrive()
  expect(shown()).toBe('0.12 / 50')
})

it('requests no price before the first edit if the coin loads last', async () => {
  const { screen, shown, arrive, rerender } = open({ ...complete, coin: undefined })
  await arrive()
  rerender(complete)
  await wait()
  expect([shown(), screen.current.showCustomLoader, world.asked.length]).toEqual([' / 300', '', 0])
})

it('keeps an amount that is typed before the assets have loaded, and requests its price then', async () => {
  const { screen, shown, arrive, rerender } = open({})
  act(() => screen.current.handleFetchQuote('base', '0.5'))
  await wait()
  await arrive()
  expect([shown(), world.asked.length]).toEqual(['0.5 / ', 0])
  rerender(complete)
  await wait()
  expect(world.asked).toMatchObject([{ baseCurrencyAmount: '0.5' }])
})

it('requests a new price for another coin, unless there is no amount', async () => {
  const { screen, shown } = open()
  await act(async () => screen.current.requote())
  await wait()
  expect(world.asked).toEqual([])

  act(() => screen.current.handleFetchQuote('quote', '300'))
  await wait()
  await act(async () => screen.current.requote())
  expect(shown()).toBe(' / 300')
  // The price of the previous coin must not be shown as that of the new one.
  expect(screen.current.response.quotes).toBeUndefined()
  await wait()
  expect(world.asked).toHaveLength(2)
})

it('keeps an amount as typed if the response confirms it, because the customer may type on', async () => {
  const { screen, shown } = open()
  world.answer = own('1', '2500')
  act(() => screen.current.handleFetchQuote('base', '1.0'))
  await wait()
  expect(shown()).toBe('1.0 / 2500')
})

it('keeps and orders an amount to the cent, typed or not, also with another coin or payment method', async () => {
  const { screen, shown } = open()
  world.answer = own('4.8812345', '12345.67')
  act(() => screen.current.handleFetchQuote('quote', '12345.67'))
  await wait()
  expect(shown()).toBe('4.8812 / 12345.67')
  await act(async () => screen.current.requote())
  await wait()

  act(() => screen.current.handleFetchQuote('base', '4.8812345'))
  await wait()
  expect(shown()).toBe('4.8812345 / 12346')
  await act(async () => screen.current.requoteQuietly())
  await wait()
  expect(world.asked.map(({ quoteCurrencyAmount }) => quoteCurrencyAmount)).toEqual([
    '12345.67',
    '12345.67',
    undefined,
    '12345.67',
  ])
})

it('reads amounts that the backend sends as numbers', async () => {
  const { screen, shown } = open()
  world.answer = own(4.8812 as never, 12345.67 as never)
  act(() => screen.current.handleFetchQuote('quote', '12345.67'))
  await wait()
  expect([shown(), screen.current.problem]).toEqual(['4.8812 / 12345.67', null])
  await act(async () => screen.current.requote())
  expect(shown()).toBe(' / 12345.67')
})

it('reports an amount outside the limits, and empties both fields if the price is zero', async () => {
  const { screen, shown } = open()
  act(() => screen.current.handleFetchQuote('quote', '15000.01'))
  expect(screen.current.invalidAmount).toEqual({ type: 'Max.', value: '15000' })
  world.answer = own('0.001', '9.99')
  await wait()
  expect(screen.current.invalidAmount).toEqual({ type: 'Min.', value: '10' })

  // While the price of the entered coins is pending, the other field still shows the amount for the coins before.
  act(() => screen.current.handleFetchQuote('quote', '15000.01'))
  expect(screen.current.problem).toEqual({ type: 'Max.', value: '15000' })
  act(() => screen.current.handleFetchQuote('base', '0.1'))
  expect(screen.current.problem).toBeNull()

  world.answer = own('0', '0')
  act(() => screen.current.handleFetchQuote('base', '0.0000001'))
  await wait()
  expect([shown(), screen.current.payload]).toEqual([' / ', undefined])
})

it('shows the newest price of its review, also after a failed request', async () => {
  const { screen, shown } = open()
  act(() => screen.current.handleFetchQuote('quote', '300'))
  await wait()
  expect(screen.current.lastQuote).toMatchObject({ baseCurrencyAmount: '0.12' })
  world.refuses = true
  act(() => screen.current.handleFetchQuote('quote', '100'))
  await wait()
  expect([screen.current.showCustomLoader, screen.current.lastQuote]).toEqual(['sourceAsset', undefined])
  act(() => world.reviewIsPriced(own('0.039', '100')))
  expect([shown(), screen.current.showCustomLoader]).toEqual(['0.039 / 100', ''])
})

it('requests a failed price again, as it was typed, when the payment method changes', async () => {
  const { screen } = open()
  act(() => screen.current.handleFetchQuote('quote', '300'))
  await wait()
  world.refuses = true
  act(() => screen.current.handleFetchQuote('base', '0.5'))
  await wait()
  await act(async () => screen.current.requoteQuietly())
  await wait()
  expect(world.asked.slice(1)).toMatchObject([{ baseCurrencyAmount: '0.5' }, { baseCurrencyAmount: '0.5' }])
})
