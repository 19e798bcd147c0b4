/*
 * Values the trading coins of an account in dollars, from its ledger balances at the time of the
 * request, and serves them by asset id.
 */
import { Hono } from 'hono'
import type { TradingPositions } from '@/features/trading/tradingStore'
import { accountOf } from '../core/accounts'
import { answer } from '../core/answers'
import type { Sandbox } from '../core/sandbox'
import type { Account } from '../core/state'
import { USD } from './assets'
import { balanceOf, sum } from './ledger'
import { marketValues, TRADED } from './market'

function positionsOf(account: Account, now: number): TradingPositions {
  const held = TRADED.map(asset => ({ asset, balance: balanceOf(account, asset.id, now) })).filter(
    ({ balance }) => balance !== '0',
  )
  // Stays in the order of `held`, because the positions below pick their value by index.
  const values = held.map(({ asset, balance }) => marketValues(balance, asset)[USD.id]!)
  // One fixed rate serves each coin and the total alike; it is zero when no coin is held.
  const pnlRate = held.length > 0 ? '+2.10' : '0'
  return {
    positions: Object.fromEntries(
      held.map(({ asset, balance }, index) => [asset.id, { balance, balanceValue: values[index]!, pnlRate }]),
    ),
    totalBalanceValue: sum(values),
    pnlRate,
    quoteAssetSign: '$',
  }
}

/** What was bought to be sold again. */
export function earningsApi(sandbox: Sandbox) {
  const api = new Hono()
  api.get('/trade/v2/positions', c => answer(c, positionsOf(accountOf(c, sandbox), sandbox.now())))
  return api
}
