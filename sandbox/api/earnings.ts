import { Hono } from 'hono'
import type { YieldPool } from '@/features/earn/poolsApi'
import type { TradingPositions } from '@/features/trading/tradingStore'
import { accountOf } from '../core/accounts'
import { answer, notFound } from '../core/answers'
import type { Sandbox } from '../core/sandbox'
import type { Account } from '../core/state'
import { ACCOUNTS, EUR, quoteValues, USD } from './assets'
import { balanceOf, stakeId, sum } from './ledger'
import { marketValues, TRADED } from './market'

const pool = (id: string, currency: typeof EUR, apy: string, status: YieldPool['status'] = 'ACTIVE') => ({
  id,
  currency,
  status,
  apy,
  name: `${currency.symbol} Vault`,
  dapp: 'ANGLE' as const,
  dappName: 'Sandbox Savings',
  dappLogoUrl: '/cdn/app-icons/logos/zorvi_logo.png',
  poolLogoUrl: currency.logoUrl,
  description: `Earns on what you save in ${currency.fullName}.`,
  websiteUrl: '/web/savings',
  poolInfoUrl: '/web/savings/pool',
  yieldStrategyUrl: '/web/savings/strategy',
})

export const POOLS = [
  pool('b6a3d0f2-8f43-4a0e-9a55-5d2c6c3e7a01', EUR, '4.5'),
  pool('b6a3d0f2-8f43-4a0e-9a55-5d2c6c3e7a02', USD, '5.2'),
  pool('b6a3d0f2-8f43-4a0e-9a55-5d2c6c3e7a03', USD, '9.9', 'STOPPED'),
]

export function poolOf(id: string) {
  const found = POOLS.find(known => known.id === id)
  if (!found) throw notFound('This vault')
  return found
}

function poolsOf(account: Account, now: number): YieldPool[] {
  return POOLS.map(({ currency, ...record }) => {
    const { tokens } = ACCOUNTS.find(held => held.currency === currency)!
    const userStake = sum(tokens.map(token => balanceOf(account, stakeId(record.id, token), now)))
    return {
      ...record,
      userStake,
      userStakeQuoteValues: quoteValues(userStake, currency),
      ...(userStake !== '0' && { userStakeId: `stake-${record.id}` }),
    }
  })
}

function positionsOf(account: Account, now: number): TradingPositions {
  const held = TRADED.map(asset => ({ asset, balance: balanceOf(account, asset.id, now) })).filter(
    ({ balance }) => balance !== '0',
  )
  const values = held.map(({ asset, balance }) => marketValues(balance, asset)[USD.id]!)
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

/** What money does beside being spent: savings and trading. */
export function earningsApi(sandbox: Sandbox) {
  const api = new Hono()
  api.get('/yield/pools', c => answer(c, poolsOf(accountOf(c, sandbox), sandbox.now())))
  api.get('/trade/v2/positions', c => answer(c, positionsOf(accountOf(c, sandbox), sandbox.now())))
  return api
}
