import { Hono } from 'hono'
import { object } from 'yup'
import type { AvailableAsset } from '@/features/customer/wallet/walletModel'
import type { ExchangeQuote } from '@/features/exchange/exchangeApi'
import { accountOf } from '../core/accounts'
import { respond, queryOf, Refusal } from '../core/responses'
import { decimalOfAmount, over, plus, times } from '../core/decimals'
import { quotedAmount, shortText } from '../core/fields'
import type { Sandbox } from '../core/sandbox'
import { currencyOf, rateOf, tokenAsset } from './assets'
import { roundDownTo } from './offers'

const quoteQuery = object({
  sourceAssetId: shortText().required(),
  destinationAssetId: shortText().required(),
  amountIn: quotedAmount(),
  amountOut: quotedAmount(),
})

const rateBetween = (from: AvailableAsset, to: AvailableAsset) => rateOf(currencyOf(from), currencyOf(to))

/**
 * The amount that the customer receives, rounded down to the cent for money. Quotes and bookings both use this
 * function, so that they agree.
 */
export const exchanged = (paid: string, from: AvailableAsset, to: AvailableAsset) =>
  roundDownTo(currencyOf(to), times(paid, rateBetween(from, to)))

/** The smallest amount of `from` that buys this sum, with as many decimal places as the token allows. */
const priceOf = (amount: string, from: AvailableAsset, to: AvailableAsset) =>
  roundDownTo(from, plus(over(amount, rateBetween(from, to)), '0.000000999999999999'))

/** Quotes for an exchange between two tokens of the wallet. */
export function exchangeApi(sandbox: Sandbox) {
  const api = new Hono()
  api.get('/estimate-exchange', async c => {
    accountOf(c, sandbox)
    const { sourceAssetId, destinationAssetId, amountIn, amountOut } = await queryOf(c, quoteQuery)
    const [baseAsset, quoteAsset] = [tokenAsset(sourceAssetId), tokenAsset(destinationAssetId)]
    if (baseAsset === quoteAsset) throw new Refusal(400, 'Please choose two different assets')
    const given = amountOut ?? amountIn
    if (given === undefined) throw new Refusal(400, 'Please name an amount')
    const amount = decimalOfAmount(given)
    const paid = amountOut === undefined ? amount : priceOf(amount, baseAsset, quoteAsset)
    const quote: ExchangeQuote = {
      amountIn: paid,
      amountOut: exchanged(paid, baseAsset, quoteAsset),
      rate: rateBetween(baseAsset, quoteAsset),
      fees: '0',
      baseAsset,
      quoteAsset,
      minFiatAmount: '1',
    }
    return respond(c, quote)
  })
  return api
}
