import { expect, test } from 'vitest'
import type { MagicWalletBalances, TokenBalance } from '@/features/customer/wallet/walletModel'
import type { TradingAsset } from '../tradingModel'
import { defaultAmount, defaultMoneyAsset } from './orderDefaults'
import { getUserCtaType } from './fundingPrompt'
import { currentBalanceOf, orderAssetOf } from './orderAsset'
import { balanceFlags, expectedProblem, tradingOrderProblem, withoutDust } from './orderQuote'
import { assetsToPick } from './picker/assetsToPick'
import { pickRefusal } from './picker/pickRefusal'

const token = (symbol: string, balance = '0') => ({ assetId: symbol, symbol, balance }) as TokenBalance
const asset = (symbol: string, fields: Partial<TradingAsset> = {}) =>
  ({ id: symbol, symbol, isTradeIn: true, isTradeOut: true, ...fields }) as TradingAsset
const wallet = (...assetBalances: TokenBalance[]) =>
  ({ accountBalances: [{ accountName: 'USD', assetBalances }] }) as unknown as MagicWalletBalances
const positions = { positions: { BTC: { balance: '0.5', balanceValue: '30', pnlRate: '+1' } } }

test.each([
  [[token('EURA', '5')], 'exchangeEurToUsd'],
  [[token('USDA', '5')], 'exchangeUsdaToUsdc'],
  [[token('USDA', '5'), token('EURA', '5')], 'exchangeEurToUsd'],
  [[token('USDA', '5'), token('USDT', '0.01')], null],
  [[token('USDC', '0.00'), token('ETH', '3')], 'topup'],
  [[token('USDC', '0.004'), token('EURA', '5')], null],
])('tells the customer what to do before a purchase: %j', (tokens, prompt) => {
  expect(getUserCtaType(wallet(...tokens), true)).toBe(prompt)
  expect(getUserCtaType(wallet(...tokens), false)).toBeNull()
})

test.each([
  ['BTC', true, 'USDT'],
  ['USDT', true, 'USDC'],
  ['BTC', false, 'USDC'],
  ['USDC', false, 'USDT'],
])('an order of %s (bought: %s) begins with %s', (traded, isBuyOrder, money) => {
  const usdc = token('USDC', '5')
  const dollars = [usdc, token('USDT', '50')]
  expect(defaultMoneyAsset(traded, isBuyOrder, { dollars, usdc, chains: [] })?.symbol).toBe(money)
})

test.each([
  ['50', true, '10'],
  ['0.02', true, '0'],
  ['12345.67', true, '2469.1'],
  ['0.5', false, '0.1'],
  ['0', false, '0'],
])('begins with a share of the balance %s', (balance, isMoney, amount) =>
  expect(defaultAmount(balance, isMoney)).toBe(amount),
)

test('money is held in the wallet, everything else as a position', () => {
  const held = (symbol: string) =>
    currentBalanceOf(orderAssetOf(asset(symbol)), wallet(token('USDC', '7'), token('BTC', '9')), positions)
  expect(['USDC', 'USDT', 'BTC', 'ETH'].map(held)).toEqual(['7', '0', '0.5', '0'])
})

test('checks the paid amount against the minimum, and an amount to receive by the last price', () => {
  const quote = { amountIn: '100', amountOut: '0.002', minFiatAmount: '10' }
  expect(tradingOrderProblem(quote, true)).toBeNull()
  expect(tradingOrderProblem({ ...quote, amountIn: 9.99 }, true)).toEqual({ type: 'Min.', value: '10' })
  expect(tradingOrderProblem({ ...quote, amountIn: '1', minFiatAmount: undefined }, true)).toBeNull()
  expect(expectedProblem('0.0002', quote, true)).toBeNull()
  expect(expectedProblem('0.00019', quote, true)).toEqual({ type: 'Min.', value: '10' })
})

test.each([
  ['5', true, '5'],
  ['5.000513', true, '5.000513'],
  ['10.000513', true, '10.01'],
  ['550156.103493', false, '556 000'],
  ['0.344612', false, '0.344612'],
  ['0.0000798', false, '0.0000798'],
])('names a minimum of %s (money: %s) so that it can be typed: %s', (minimum, isMoney, value) => {
  const quote = { amountIn: '0.00001', amountOut: '1', minFiatAmount: minimum }
  expect(tradingOrderProblem(quote, isMoney)).toEqual({ type: 'Min.', value })
  expect(tradingOrderProblem({ ...quote, amountIn: value.replace(' ', '') }, isMoney)).toBeNull()
})

test.each([
  ['0.005', '1', { noBalanceToTrade: true, notEnoughBalance: false }],
  ['5', '8', { noBalanceToTrade: false, notEnoughBalance: true }],
  ['0.789', '0.789', { noBalanceToTrade: false, notEnoughBalance: false }],
])('a balance of %s pays %s or not', (balance, amountIn, flags) => {
  expect(balanceFlags(withoutDust(balance), { amountIn, amountOut: '1' })).toEqual(flags)
})

test('balances that are not loaded cause no warning and no prompt', () => {
  const [usdc, btc] = [orderAssetOf(asset('USDC')), orderAssetOf(asset('BTC'))]
  expect([currentBalanceOf(usdc, undefined, positions), currentBalanceOf(btc, wallet(), null)]).toEqual([
    undefined,
    undefined,
  ])
  expect(getUserCtaType(undefined, true)).toBeNull()
  const flags = balanceFlags(undefined, { amountIn: '8', amountOut: '1' })
  expect(flags).toEqual({ noBalanceToTrade: false, notEnoughBalance: false })
})

test('lists the assets that fit the order, held ones first, and says why one can’t be picked', () => {
  const market = [asset('ETH', { isTradeOut: false }), asset('USDC'), asset('LINK'), asset('BTC')]
  const [toPay, toGet] = [assetsToPick(market, true, positions), assetsToPick(market, false, null)]
  expect(toPay.map(({ id }) => id)).toEqual(['BTC', 'ETH', 'LINK'])
  expect(toGet.map(({ id }) => id)).toEqual(['LINK', 'BTC'])

  const refusals = (needsBalance: boolean, other: TradingAsset) =>
    toPay.map(one => pickRefusal(one, { needsBalance, otherAsset: orderAssetOf(other) }))
  const noBalance = 'Please add balance to your account'
  expect(refusals(true, asset('BTC'))).toEqual(['You cannot select the same asset', noBalance, noBalance])
  expect(refusals(false, asset('LINK'))).toEqual([undefined, undefined, 'You cannot select the same asset'])
  const money = orderAssetOf(asset('USDC', { isExchangeAsset: true }))
  expect(
    pickRefusal(asset('EURT', { isExchangeAsset: true }), { needsBalance: false, otherAsset: money }),
  ).toBe('You cannot trade between exchangeable assets')
})
