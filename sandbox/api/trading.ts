/*
 * Quotes trades between listed assets and reports prices, charts and the customer's positions. All
 * values run through dollars: both sides of a trade are priced in them, and the fee is taken from
 * the dollar value paid in. An estimate is remembered for its customer, and `tradeOf` later
 * returns that same quote if the trade matches and is recent enough. Positions are worked out from
 * the ledger, which gives both the balances and what was paid for them.
 */
import { Hono } from 'hono'
import { object } from 'yup'
import type { TradingAssetList, TradingQuote } from '@/features/trading/tradingModel'
import type { TradingPositions } from '@/features/trading/tradingStore'
import { DAY } from '@/services/time'
import { accountOf } from '../core/accounts'
import { respond, queryOf, Refusal } from '../core/responses'
import { cut, decimalOfAmount, minus, over, times, unitsOf } from '../core/decimals'
import { oneOf, quotedAmount, shortText } from '../core/fields'
import type { Sandbox } from '../core/sandbox'
import type { Account } from '../core/state'
import { USD } from './assets'
import { balanceOf, sum } from './ledger'
import { unitPrice } from './offers'
import { isVolatile, pastPrice, TRADED_COINS, tradedAsset, tradedAssets } from './tradedCoins'

/**
 * In days. The keys are also the values that the `timeframe` query accepts.
 */
const SPANS = { ONE_DAY: 1, ONE_WEEK: 7, ONE_MONTH: 30, THREE_MONTHS: 91, ONE_YEAR: 365, MAX: 1200 }
const POINTS = 72
/** The fee, as a share of the amount paid. */
export const FEE = '0.005'
/**
 * The share of the payment that is left after the fee, 0.995.
 */
const KEPT = minus('1', FEE)
/** The smallest trade, in dollars. */
const MIN_TRADE_VALUE = '5'
/** How long the price of a quote stays valid for the customer who requested it. */
const QUOTE_HOLDS = 60_000

/**
 * Both amounts are optional here. The route refuses a request that has neither.
 */
const quoteQuery = object({
  sourceAssetId: shortText().required(),
  destinationAssetId: shortText().required(),
  amountIn: quotedAmount(),
  amountOut: quotedAmount(),
})

interface Trade {
  sourceAssetId: string
  destinationAssetId: string
  amountIn?: string
  amountOut?: string
}

/** `rate` is the coin's price in money, both when it is bought and when it is sold. */
function quoteOf({ sourceAssetId, destinationAssetId, ...given }: Trade, now: number): TradingQuote {
  const [source, destination] = [tradedAsset(sourceAssetId, now), tradedAsset(destinationAssetId, now)]
  if (source.id === destination.id) throw new Refusal(400, 'Please choose two different assets')
  // Checked for the destination only, so a coin that can no longer be bought can still be the
  // source.
  if (!destination.isTradeOut) throw new Refusal(400, `${destination.symbol} can no longer be bought`)
  const [priceIn, priceOut] = [source, destination].map(asset => unitPrice(asset, USD, now)) as [
    string,
    string,
  ]
  // Works backwards from the wanted amount. For 2 coins at 99.5, paid in dollars at 1, the value
  // is 199, and 199 / 0.995 = 200 has to be paid.
  const paid = given.amountOut
    ? over(over(times(given.amountOut, priceOut), KEPT), priceIn)
    : (given.amountIn ?? '0')
  // Only a calculated amount is cut to the decimals of the source. The dollar values below start
  // from the cut amount, so they fit what is really paid.
  const amountIn = given.amountOut ? cut(paid, source.maxDecimals) : paid
  const usdValueIn = times(amountIn, priceIn)
  const usdValueOut = times(usdValueIn, KEPT)
  const usdValueDiff = minus(usdValueIn, usdValueOut)
  // A wanted amount is returned as it was given. Otherwise 200 dollars leave 199 after the fee,
  // which buys 2 coins at 99.5.
  const amountOut = given.amountOut ?? cut(over(usdValueOut, priceOut), destination.maxDecimals)
  // Money that pays becomes the quote side. In any other trade the source is the base, also when
  // one coin is traded for another.
  const [base, quote] = source.isExchangeAsset ? [destination, source] : [source, destination]
  // The dollar price of the quote side, by which the rate and the fee are divided. `minFiatAmount`
  // is instead counted in the source: at a price of 20, the minimum of 5 dollars is 0.25.
  const quotePrice = base === source ? priceOut : priceIn
  return {
    amountIn,
    amountOut,
    rate: cut(over(base === source ? priceIn : priceOut, quotePrice), 9),
    fees: cut(over(usdValueDiff, quotePrice), 6),
    baseAssetId: base.id,
    quoteAssetId: quote.id,
    minFiatAmount: cut(over(MIN_TRADE_VALUE, priceIn), 6),
    volatilityFlag: [source, destination].some(isVolatile) ? 'HIGH' : 'LOW',
    usdValueIn: cut(usdValueIn, 2),
    usdValueOut: cut(usdValueOut, 2),
    usdValueDiff: cut(usdValueDiff, 2),
    isAmountOutEstimated: true,
  }
}

type LastQuote = Trade & { quote: TradingQuote; at: number }
/**
 * Keeps one quote for each account object, and the next estimate replaces it. The weak keys let an
 * entry go together with its account.
 */
const lastQuotes = new WeakMap<Account, LastQuote>()

/** Uses the customer's last quote while it is valid, otherwise the current price. */
export function tradeOf(account: Account, trade: Required<Omit<Trade, 'amountOut'>>, now: number) {
  const last = lastQuotes.get(account)
  // The stored amount is brought to the same decimal form as the trade's before the two are
  // compared as text. A quote requested by `amountOut` matches too, through its calculated
  // `amountIn`. After exactly 60 seconds it no longer holds.
  const isStillValid =
    last &&
    now - last.at < QUOTE_HOLDS &&
    last.sourceAssetId === trade.sourceAssetId &&
    last.destinationAssetId === trade.destinationAssetId &&
    decimalOfAmount(last.quote.amountIn) === trade.amountIn
  const quote = isStillValid ? last.quote : quoteOf(trade, now)
  // Also applies to a remembered quote, since an estimate is given for amounts below the minimum
  // too.
  if (unitsOf(trade.amountIn) < unitsOf(decimalOfAmount(quote.minFiatAmount!))) {
    throw new Refusal(400, `Please trade at least ${quote.minFiatAmount}`)
  }
  return quote
}

/** What the customer paid for a position, at the average price of all purchases. */
function costOf({ ledger }: Account, assetId: string, balance: string) {
  // Entries without a cost are left out of the average. If none has one, the result is
  // `undefined`, and `positionsOf` uses the current value, which shows neither profit nor loss.
  const bought = ledger.filter(entry => entry.assetId === assetId && entry.cost)
  if (bought.length === 0) return undefined
  // One coin for 100 and three for 420 make 520 / 4 = 130 each, so a balance of 2 has cost 260.
  const price = over(sum(bought.map(entry => entry.cost!)), sum(bought.map(entry => entry.amount)))
  return times(balance, price)
}

/**
 * Negative numbers bring their own minus, and zero is written as "+0.00".
 */
const signed = (amount: number) => `${amount < 0 ? '' : '+'}${amount.toFixed(2)}`

function positionsOf(account: Account, now: number): TradingPositions {
  const held = TRADED_COINS.map(asset => {
    const balance = balanceOf(account, asset.id, now)
    const value = times(balance, unitPrice(asset, USD, now))
    return { asset, balance, value, cost: costOf(account, asset.id, balance) ?? value }
  }).filter(({ balance }) => balance !== '0')
  // A value of 150 for a cost of 120 gives "+25.00" percent.
  const rate = (value: string, cost: string) => signed((Number(value) / Number(cost) - 1) * 100)
  // Adds up the uncut values, so that the rounding of single positions does not pile up in the
  // totals. Without positions both sums are zero, and `pnlRate` below avoids dividing them.
  const [value, cost] = [sum(held.map(one => one.value)), sum(held.map(one => one.cost))]
  return {
    positions: Object.fromEntries(
      held.map(one => [
        one.asset.id,
        { balance: one.balance, balanceValue: cut(one.value, 2), pnlRate: rate(one.value, one.cost) },
      ]),
    ),
    totalBalanceValue: cut(value, 2),
    pnlValue: signed(Number(value) - Number(cost)),
    pnlRate: held.length > 0 ? rate(value, cost) : '0',
    quoteAssetSign: '$',
  }
}

/** The coins that can be traded, and the customer's positions in them. */
export function tradingApi(sandbox: Sandbox) {
  const api = new Hono()

  api.get('/asset/available/crypto/magic-trade', c => {
    accountOf(c, sandbox)
    const list: TradingAssetList = { assets: tradedAssets(sandbox.now()), quoteAssetSign: '$' }
    return respond(c, list)
  })

  api.get('/trade/estimate-trade', async c => {
    const account = accountOf(c, sandbox)
    const { amountIn, amountOut, ...pair } = await queryOf(c, quoteQuery)
    const given = amountOut ?? amountIn
    if (given === undefined) throw new Refusal(400, 'Please name an amount')
    const now = sandbox.now()
    const amount = decimalOfAmount(given)
    const quote = quoteOf({ ...pair, ...(amountOut ? { amountOut: amount } : { amountIn: amount }) }, now)
    // Stored with the time at which it was priced, so that `tradeOf` can tell how old it is.
    lastQuotes.set(account, { ...pair, quote, at: now })
    return respond(c, quote)
  })

  api.get('/trade/v2/positions', c => respond(c, positionsOf(accountOf(c, sandbox), sandbox.now())))

  api.get('/trade/latest-market-prices', c => {
    accountOf(c, sandbox)
    const now = sandbox.now()
    const prices = tradedAssets(now).map(asset => [asset.id, { price: unitPrice(asset, USD, now) }])
    return respond(c, { lastPricesPerAssetId: Object.fromEntries(prices) })
  })

  api.get('/trade/last-price', async c => {
    accountOf(c, sandbox)
    const { assetId } = await queryOf(c, object({ assetId: shortText().required() }))
    const now = sandbox.now()
    return respond(c, {
      price: unitPrice(tradedAsset(assetId, now), USD, now),
      timestamp: now,
      nextPolling: 3,
    })
  })

  api.get('/trade/historical-prices', async c => {
    accountOf(c, sandbox)
    const { assetId, timeframe } = await queryOf(
      c,
      object({
        assetId: shortText().required(),
        timeframe: oneOf(...(Object.keys(SPANS) as (keyof typeof SPANS)[])).required(),
      }),
    )
    const now = sandbox.now()
    const asset = tradedAsset(assetId, now)
    // 72 points have 71 gaps between them, so the last point lies exactly one span back. For one
    // day the step is about 20 minutes.
    const step = (SPANS[timeframe] * DAY) / (POINTS - 1)
    // The newest point comes first. Stablecoins get today's price throughout, because `pastPrice`
    // would make them swing like any coin.
    const historicalPrices = Array.from({ length: POINTS }, (_, index) => {
      const timestamp = Math.round(now - index * step)
      return {
        timestamp,
        price: asset.isStablecoin ? unitPrice(asset, USD, now) : pastPrice(asset, timestamp, now),
      }
    })
    return respond(c, { historicalPrices })
  })
  return api
}
