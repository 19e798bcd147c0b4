import { Hono } from 'hono'
import { object } from 'yup'
import type { ExchangeQuote } from '@/features/exchange/exchangeApi'
import { accountOf } from '../core/accounts'
import { answer, queryOf, Refusal } from '../core/answers'
import { decimalOfAmount, over, times } from '../core/decimals'
import { quotedAmount, shortText } from '../core/fields'
import type { Sandbox } from '../core/sandbox'
import { currencyOf, rateOf, tokenAsset } from './assets'

const question = object({
  sourceAssetId: shortText().required(),
  destinationAssetId: shortText().required(),
  amountIn: quotedAmount(),
  amountOut: quotedAmount(),
})

/** What an exchange between two tokens of the wallet gives; it is booked at the same rate. */
export function exchangeApi(sandbox: Sandbox) {
  const api = new Hono()
  api.get('/estimate-exchange', async c => {
    accountOf(c, sandbox)
    const { sourceAssetId, destinationAssetId, amountIn, amountOut } = await queryOf(c, question)
    const [baseAsset, quoteAsset] = [tokenAsset(sourceAssetId), tokenAsset(destinationAssetId)]
    if (baseAsset === quoteAsset) throw new Refusal(400, 'Please choose two different assets')
    const given = amountOut ?? amountIn
    if (given === undefined) throw new Refusal(400, 'Please name an amount')
    const rate = rateOf(currencyOf(baseAsset), currencyOf(quoteAsset))
    const paid = amountOut === undefined ? decimalOfAmount(given) : over(decimalOfAmount(given), rate)
    const quote: ExchangeQuote = {
      amountIn: paid,
      amountOut: times(paid, rate),
      rate,
      fees: '0',
      baseAsset,
      quoteAsset,
      minFiatAmount: '1',
    }
    return answer(c, quote)
  })
  return api
}
