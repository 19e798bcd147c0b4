import { Hono } from 'hono'
import { object } from 'yup'
import type { RampQuotes } from '@/features/buy/rampApi'
import type { AvailableAsset } from '@/features/wallet/walletModel'
import { accountOf } from '../core/accounts'
import { answer, bodyOf, notFound, queryOf, Refusal } from '../core/answers'
import { decimalOf, decimalOfAmount, over, times, unitsOf } from '../core/decimals'
import { quotedAmount, shortText } from '../core/fields'
import type { Sandbox } from '../core/sandbox'
import { currencyOf, EUR, rateOf, TOKENS, USD } from './assets'
import { COINS, marketValues } from './market'
import { placeOrder, startOrder } from './orders'
import { transactionOf } from './transactions'
import { activeWalletOf } from './walletRecord'

/** Nobody makes the transfer: it comes by itself. */
const TRANSFER_COMES_AFTER = 15_000

/** In the currency that is paid. */
const [LEAST, MOST, FEE] = ['10', '15100', '0.1']

/** What a unit of an asset costs. */
const priceOf = (asset: AvailableAsset, fiat: AvailableAsset) =>
  TOKENS.includes(asset) ? rateOf(currencyOf(asset), fiat) : marketValues('1', asset)[fiat.id]!

const plus = (one: string, other: string) => decimalOf(unitsOf(one) + unitsOf(other))
const minus = (one: string, other: string) => decimalOf(unitsOf(one) - unitsOf(other))

const quoteQuery = object({
  baseCurrencyCode: shortText().required(),
  quoteCurrencyCode: shortText().required(),
  baseCurrencyAmount: quotedAmount(),
  quoteCurrencyAmount: quotedAmount(),
})

const orderBody = object({
  baseAssetId: shortText().required(),
  quoteAssetId: shortText().required(),
  quoteAmount: quotedAmount().required(),
  finalDestinationWalletId: shortText().required(),
})

const assets = [...TOKENS, ...COINS]
const fiats = [EUR, USD]

/** What is bought with a bank transfer: money for the own wallet, coins for a linked one. */
export function bankOrdersApi(sandbox: Sandbox) {
  const api = new Hono()

  api.get('/quote/buy', async c => {
    accountOf(c, sandbox)
    const { baseCurrencyCode, quoteCurrencyCode, ...asked } = await queryOf(c, quoteQuery)
    const asset = assets.find(({ symbol }) => symbol === baseCurrencyCode)
    const fiat = fiats.find(({ symbol }) => symbol === quoteCurrencyCode)
    if (!asset || !fiat) throw notFound('This pair')
    const price = priceOf(asset, fiat)
    const total = asked.quoteCurrencyAmount
      ? decimalOfAmount(asked.quoteCurrencyAmount)
      : plus(times(decimalOfAmount(asked.baseCurrencyAmount ?? '0'), price), FEE)
    const bought = asked.quoteCurrencyAmount
      ? over(minus(total, FEE), price)
      : decimalOfAmount(asked.baseCurrencyAmount ?? '0')
    const quotes: RampQuotes = {
      quotes: [
        {
          provider: 'ZORVI',
          baseCurrencyCode,
          baseCurrencyAmount: bought,
          quoteCurrencyCode,
          quoteCurrencyAmount: total,
          total,
          exchangeRate: price,
          realExchangeRate: price,
          processingFees: FEE,
          networkFees: '0',
          difference: '0',
        },
      ],
      minFiatAmount: LEAST,
    }
    return answer(c, quotes)
  })

  api.post('/banking/buy', async c => {
    const account = accountOf(c, sandbox)
    const now = sandbox.now()
    const body = await bodyOf(c, orderBody)
    const asset = assets.find(({ id }) => id === body.baseAssetId)
    const fiat = fiats.find(({ id }) => id === body.quoteAssetId)
    if (!asset || !fiat) throw notFound('This pair')
    const paid = decimalOfAmount(body.quoteAmount)
    if (unitsOf(paid) < unitsOf(LEAST)) throw new Refusal(400, `The minimum is ${LEAST} ${fiat.symbol}`)
    if (unitsOf(paid) > unitsOf(MOST)) throw new Refusal(400, 'This is more than one order can have')

    const isTopUp = body.finalDestinationWalletId === account.wallet?.walletId
    const linked = account.linkedWallets.find(({ id }) => id === body.finalDestinationWalletId)
    if (isTopUp) activeWalletOf(account, now)
    else if (!linked) throw notFound('This wallet')

    const price = priceOf(asset, fiat)
    const bought = over(minus(paid, FEE), price)
    const order = placeOrder(
      account,
      {
        transactionGroupType: isTopUp ? 'MAGIC_BANK_ON_RAMP' : 'BANK_ON_RAMP',
        mainAmount: bought,
        mainAmountAsset: asset,
        digitalAssetEquivalent: isTopUp ? currencyOf(asset) : undefined,
        secondaryAmount: paid,
        secondaryAmountAsset: fiat,
        amountPaid: paid,
        paidAsset: fiat,
        amountBought: bought,
        destinationAsset: asset,
        rate: price,
        processingFee: FEE,
        networkFee: '0',
        destinationWallet: linked ?? {
          id: account.wallet?.walletId,
          address: account.signer.address ?? undefined,
        },
      },
      now,
    )
    const credited = isTopUp ? { assetId: asset.id, amount: bought } : undefined
    startOrder(account, order.id, now + TRANSFER_COMES_AFTER, credited)
    return answer(c, transactionOf(account, order.id, now))
  })
  return api
}
