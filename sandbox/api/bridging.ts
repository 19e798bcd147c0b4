/*
 * Quotes and places exchanges of a coin in a linked wallet for a token in the customer's own
 * wallet. Both endpoints take the pair and its rate from `bridgeOf` but calculate in opposite
 * directions: the quote starts from the amount to receive, the order from the amount to pay. The
 * order looks up the rate again at its own time, so it can differ from the quote. All checks of an
 * order come before `placeOrder`, whose id `startOrder` then needs.
 */
import { Hono } from 'hono'
import { number, object } from 'yup'
import type { RampQuotes } from '@/features/customer/banking/rampApi'
import { accountOf } from '../core/accounts'
import { respond, bodyOf, notFound, queryOf, Refusal } from '../core/responses'
import { decimalOfNumber, over, times, unitsOf } from '../core/decimals'
import { amount, shortText } from '../core/fields'
import type { Sandbox } from '../core/sandbox'
import { currencyOf, TOKENS } from './assets'
import { coinIdAt } from './linkedWallets'
import { SELLABLE } from './market'
import { roundDownTo, roundUpTo, MIN_ORDER_VALUE, unitPrice } from './offers'
import { paymentDelay, newDeposit, placeOrder, startOrder } from './orders'
import { transactionOf } from './transactions'
import { activeWalletOf } from './walletRecord'

/** The quote shows this fee, but Zorvi pays it for the customer. */
const NETWORK_FEE = '0.1'

/**
 * `quoteCurrencyAmount` is what the customer wants to receive, not what they pay. Zero is accepted
 * here, since the minimum is only reported in the quote and enforced by the order.
 */
const quoteQuery = object({
  baseCurrencyId: shortText().required(),
  quoteCurrencyId: shortText().required(),
  quoteCurrencyAmount: number().min(0).max(1e12).required(),
})

const orderBody = object({
  sourceAssetId: shortText().required(),
  destinationAssetId: shortText().required(),
  sourceAssetAmount: amount().required(),
  sourceWalletId: shortText().required(),
  destinationWalletId: shortText().required(),
})

/** Finds the coin of the linked wallet and the token that it is exchanged for, with the rate between them. */
function bridgeOf(coinId: string, tokenId: string, now: number) {
  const coin = SELLABLE.find(({ id }) => id === coinId)
  const token = TOKENS.find(({ id }) => id === tokenId)
  if (!coin || !token) throw notFound('This pair')
  // The rate is the coin's price in the token's currency, so one token counts as one unit of that
  // currency.
  return { coin, token, rate: unitPrice(coin, currencyOf(token), now) }
}

/** Top-ups with coins from linked wallets. */
export function bridgingApi(sandbox: Sandbox) {
  const api = new Hono()

  api.get('/quote/bridge', async c => {
    accountOf(c, sandbox)
    const query = await queryOf(c, quoteQuery)
    const { coin, token, rate } = bridgeOf(query.baseCurrencyId, query.quoteCurrencyId, sandbox.now())
    const received = roundDownTo(token, decimalOfNumber(query.quoteCurrencyAmount))
    // The price is the received amount divided by the rate: 50 tokens at a rate of 2000 cost 50 /
    // 2000 = 0.025 coins before rounding. It is calculated from the rounded `received`, so that
    // both amounts in the quote belong together.
    const response: RampQuotes = {
      quotes: [
        {
          provider: 'ZORVI',
          baseCurrencyCode: coin.symbol,
          baseCurrencyAmount: roundUpTo(coin, over(received, rate)),
          quoteCurrencyCode: token.symbol,
          quoteCurrencyAmount: received,
          total: received,
          exchangeRate: rate,
          realExchangeRate: rate,
          processingFees: '0',
          networkFees: NETWORK_FEE,
        },
      ],
      minFiatAmount: MIN_ORDER_VALUE,
    }
    return respond(c, response)
  })

  api.post('/bridging/bridge', async c => {
    const account = accountOf(c, sandbox)
    const now = sandbox.now()
    const order = await bodyOf(c, orderBody)
    const { coin, token, rate } = bridgeOf(order.sourceAssetId, order.destinationAssetId, now)
    const wallet = account.linkedWallets.find(({ id }) => id === order.sourceWalletId)
    // The source must be a linked wallet and the destination the customer's own. A customer
    // without a wallet is refused too, because the required id never equals undefined.
    if (!wallet || order.destinationWalletId !== account.wallet?.walletId) throw notFound('This wallet')
    // The result is not needed. The call stands before the order is placed, so that an error from
    // it leaves no order behind.
    activeWalletOf(account, now)

    const paid = decimalOfNumber(order.sourceAssetAmount)
    const received = roundDownTo(token, times(paid, rate))
    // Allows 1% less than the minimum, because the price can move between the quote and the order.
    if (unitsOf(times(received, '1.01')) < unitsOf(MIN_ORDER_VALUE)) {
      // With a minimum of 50, for example, 49.51 would pass as 49.51 × 1.01 = 50.0051, while 49.50
      // would give 49.995 and be refused.
      throw new Refusal(400, `The minimum is ${MIN_ORDER_VALUE} ${currencyOf(token).symbol}`)
    }
    const { id } = placeOrder(
      account,
      {
        transactionGroupType: 'MAGIC_BRIDGING',
        mainAmount: paid,
        mainAmountAsset: coin,
        secondaryAmount: received,
        secondaryAmountAsset: token,
        digitalAssetEquivalent: currencyOf(token),
        rate,
        processingFee: '0',
        networkFee: NETWORK_FEE,
        networkFeeAsset: token,
        sourceCryptoWallet: wallet,
        depositDetails: newDeposit(coin),
      },
      now,
    )
    // The two movements belong together: the coin leaves the linked wallet, hence the minus sign,
    // and the token is added. The coin's id depends on the wallet's address, so it comes from
    // `coinIdAt` and not from `coin.id`.
    startOrder(
      account,
      id,
      now + paymentDelay(wallet),
      { assetId: coinIdAt(wallet.address, coin), amount: `-${paid}` },
      { assetId: token.id, amount: received },
    )
    // Only the response to a new order has `mainAmount` as a number.
    return respond(c, { ...transactionOf(account, id, now), mainAmount: Number(paid) })
  })
  return api
}
