/*
 * Shows the savings vaults, what a customer has in them and what that has earned, and estimates
 * deposits and withdrawals. Nothing is stored here: stakes come from the ledger and the pools, and
 * profits are worked out for each request. A pool's record hands out the id under which the app
 * then asks for the details of a stake, and it does so only when there is a stake.
 */
import { Hono } from 'hono'
import { object } from 'yup'
import type { YieldPool } from '@/features/customer/savings/poolsApi'
import type { AvailableAsset } from '@/features/customer/wallet/walletModel'
import type { StakeTimeframe, YieldStakeInfo } from '@/features/earn/stakeApi'
import { DAY } from '@/services/time'
import { accountOf } from '../core/accounts'
import { respond, notFound, queryOf } from '../core/responses'
import { cut, decimalOfNumber, minus, times } from '../core/decimals'
import { amount, oneOf, shortText } from '../core/fields'
import type { Sandbox } from '../core/sandbox'
import type { Account } from '../core/state'
import { ACCOUNTS, quoteValues, rateOf, tokenAsset, USD } from './assets'
import { balanceOf, entriesOf, sum } from './ledger'
import { dealOf, POOLS, poolOf, rateAt, stakeId, stakeOf, type Pool } from './pools'

/**
 * The keys are also the values that the `timeframe` query accepts. `MAX` is infinite, so the
 * chart's start falls back to the first payment.
 */
const TIMEFRAMES: Record<`${StakeTimeframe}`, number> = {
  ONE_WEEK: 7 * DAY,
  ONE_MONTH: 30 * DAY,
  THREE_MONTHS: 91 * DAY,
  ONE_YEAR: 365 * DAY,
  MAX: Infinity,
}

const HISTORY_POINTS = 30

/**
 * The id of a stake in the API. It differs in purpose from `stakeId`, which names the stake in the
 * ledger, so the two must not be swapped.
 */
const infoId = (pool: Pool) => `stake-${pool.id}`

/**
 * The vault's own fields come after the spread of `protocol` and win over any of the same name.
 * `userStakeId` is left out for a stake of '0', since the details route would refuse it.
 */
function recordOf(account: Account, pool: Pool, now: number): YieldPool {
  const { id, status, currency, protocol } = pool
  const userStake = stakeOf(account, pool, now)
  return {
    id,
    status,
    ...protocol,
    apy: rateAt(pool, now),
    name: `${currency.symbol} Vault`,
    poolLogoUrl: currency.logoUrl,
    description: `${protocol.dappName} lends out what is saved in ${currency.fullName}, and pays you what that earns. This one is made up.`,
    websiteUrl: '/web/savings',
    poolInfoUrl: '/web/savings/pool',
    yieldStrategyUrl: '/web/savings/strategy',
    userStake,
    userStakeQuoteValues: quoteValues(userStake, currency),
    ...(userStake !== '0' && { userStakeId: infoId(pool) }),
  }
}

/**
 * The price of the pool's currency, `age` milliseconds ago. Only the price of ether changes; money is always worth
 * the same.
 */
const pastPrice = ({ currency, valuedIn, protocol }: Pool, age: number) => {
  // At age 0 the sine is 0, so the factor is 1 and the price equals today's rate. It stays between
  // 0.94 and 1.06, with the first low about 27 days back. `toFixed` turns the factor into plain
  // decimal text for `times`.
  const swing = protocol.dapp === 'LIDO' ? 1 - Math.sin(age / (17 * DAY)) * 0.06 : 1
  return times(rateOf(currency, valuedIn), swing.toFixed(9))
}

/** The app names money by the id of its account's currency, and any other coin by its own id. */
const requestedAsset = (id: string) =>
  ACCOUNTS.find(({ currency }) => currency.id === id)?.currency ?? tokenAsset(id)

/** The backend sends earnings with six decimal places. */
const rounded = (value: string) => cut(value, 6)
/**
 * Puts a plus in front unless there is a minus: "1.5" becomes "+1.5", and zero gets a plus too.
 */
const signed = (profit: string) => rounded(profit).replace(/^(?!-)/, '+')

const signOf = ({ symbol }: AvailableAsset) => (symbol === 'EUR' ? '€' : '$')

/**
 * Needs at least one ledger entry for the stake, because the first one is read without a check.
 * The route refuses empty stakes before it calls this.
 */
function stakeInfo(account: Account, pool: Pool, span: number, now: number): YieldStakeInfo {
  const { valuedIn, token } = pool
  const entries = entriesOf(account, stakeId(pool.id), now)
  const stake = stakeOf(account, pool, now)
  // Sums the payments made strictly after `since`. With -1, those from time 0 on count as well,
  // which means all of them.
  const paidIn = (since: number) => sum(entries.filter(({ from }) => from > since).map(entry => entry.amount))
  const price = pastPrice(pool, 0)
  // Profit is what the stake holds beyond the payments: with 100 and 50 paid in and a stake of
  // 153, it is 3.
  const total = minus(stake, paidIn(-1))
  const monthAgo = now - TIMEFRAMES.ONE_MONTH
  // Payments of the last month are taken out, or they would look like profit. If the stake was 101
  // a month ago, 50 was added since and it is 153 now, the month earned 2.
  const monthly = minus(minus(stake, balanceOf(account, stakeId(pool.id), monthAgo)), paidIn(monthAgo))

  const start = Math.max(entries[0]!.from, now - span)
  const history = Array.from({ length: HISTORY_POINTS }, (_, index) => {
    // `index + 1` makes the last point fall exactly on `now`. Over 30 days the points are one day
    // apart, and the first is one day after the start.
    const time = Math.round(start + ((now - start) * (index + 1)) / HISTORY_POINTS)
    const stakeThen = balanceOf(account, stakeId(pool.id), time)
    return { stakeValue: times(stakeThen, pastPrice(pool, now - time)), createdAt: time }
  })

  // The gain from price changes alone: 2 coins paid in at 1900 and now worth 2000 each give 200.
  // With a constant price it is zero.
  const gain = sum(
    entries.map(({ amount: paid, from }) => times(paid, minus(price, pastPrice(pool, now - from)))),
  )
  // `write` runs after the conversion, so the sign and the rounding apply to the final amount in
  // each currency.
  const inBoth = (value: string, write = (text: string) => text) => ({
    [valuedIn.id]: write(times(value, price)),
    [token.id]: write(value),
  })
  // Takes amounts in `valuedIn`, not in the token. `usdGain` holds just the price gain, while
  // `totalUsdProfit` adds the earned coins at today's price.
  const toDollars = (value: string) => times(value, rateOf(valuedIn, USD))
  return {
    quoteAssets: [valuedIn, token],
    stakeValues: inBoth(stake),
    totalProfits: inBoth(total, signed),
    monthlyProfits: inBoth(monthly, rounded),
    signs: { [valuedIn.id]: signOf(valuedIn) },
    histories: { [valuedIn.id]: history },
    apy: rateAt(pool, now),
    liquidityAssetUsdPrice: toDollars(price),
    usdGain: signed(toDollars(gain)),
    totalUsdProfit: signed(toDollars(sum([gain, times(total, price)]))),
  }
}

/** Vaults in which savings earn interest. */
export function savingsApi(sandbox: Sandbox) {
  const api = new Hono()

  api.get('/pools', c => {
    const account = accountOf(c, sandbox)
    return respond(
      c,
      POOLS.map(pool => recordOf(account, pool, sandbox.now())),
    )
  })

  api.get('/pool-past-performances', async c => {
    accountOf(c, sandbox)
    const { poolId } = await queryOf(c, object({ poolId: shortText().required() }))
    const pool = poolOf(poolId)
    // Eight points, newest first and 45 days apart, so the last lies 315 days back.
    const points = Array.from({ length: 8 }, (_, index) => {
      const createdAt = sandbox.now() - index * 45 * DAY
      return { apy: rateAt(pool, createdAt), createdAt }
    })
    return respond(c, points)
  })

  api.get('/estimate-deposit', async c => {
    accountOf(c, sandbox)
    const query = await queryOf(
      c,
      object({
        poolId: shortText().required(),
        assetIdToDeposit: shortText().required(),
        amountToDeposit: amount().required(),
      }),
    )
    const asset = tokenAsset(query.assetIdToDeposit)
    const paid = decimalOfNumber(query.amountToDeposit)
    // The last argument is `true` for a deposit and `false` for a withdrawal. `staked` is taken
    // out here so that the spread below does not send it.
    const { received, staked: _, ...deal } = dealOf(poolOf(query.poolId), { amount: paid, asset }, true)
    return respond(c, {
      amountToDeposit: paid,
      assetToDeposit: asset,
      depositedAmount: received.amount,
      depositedAsset: received.asset,
      ...deal,
    })
  })

  api.get('/estimate-withdrawal', async c => {
    accountOf(c, sandbox)
    const query = await queryOf(
      c,
      object({
        poolId: shortText().required(),
        assetIdToWithdraw: shortText().required(),
        amountToWithdraw: amount().required(),
      }),
    )
    const asset = tokenAsset(query.assetIdToWithdraw)
    const requested = decimalOfNumber(query.amountToWithdraw)
    const { received, staked: _, ...deal } = dealOf(poolOf(query.poolId), { amount: requested, asset }, false)
    // The deal is calculated with the token, but the response names the currency of an account
    // when the id belongs to one.
    return respond(c, {
      amountToWithdraw: requested,
      assetToWithdraw: requestedAsset(query.assetIdToWithdraw),
      withdrawnAmount: received.amount,
      withdrawnAsset: received.asset,
      ...deal,
    })
  })

  api.get('/stake-info', async c => {
    const account = accountOf(c, sandbox)
    const timeframes = Object.keys(TIMEFRAMES) as (keyof typeof TIMEFRAMES)[]
    const query = await queryOf(
      c,
      object({ stakeId: shortText().required(), timeframe: oneOf(...timeframes).required() }),
    )
    // The query's `stakeId` is the id made by `infoId`, not the one in the ledger.
    const pool = POOLS.find(known => infoId(known) === query.stakeId)
    if (!pool || stakeOf(account, pool, sandbox.now()) === '0') throw notFound('This stake')
    return respond(c, stakeInfo(account, pool, TIMEFRAMES[query.timeframe], sandbox.now()))
  })
  return api
}
