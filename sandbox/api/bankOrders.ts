import { Hono } from 'hono'
import { object } from 'yup'
import type { AvailableAsset } from '@/features/customer/wallet/walletModel'
import { accountOf } from '../core/accounts'
import { respond, bodyOf, notFound, queryOf, Refusal } from '../core/responses'
import { decimalOfAmount, minus, over, plus, unitsOf } from '../core/decimals'
import { quotedAmount, shortText } from '../core/fields'
import type { Sandbox } from '../core/sandbox'
import type { Account } from '../core/state'
import { currencyOf, EUR, TOKENS, USD } from './assets'
import { coinIdAt } from './linkedWallets'
import { BUYABLE } from './market'
import { quoteRequestOf, feesOf, MIN_ORDER_VALUE, purchaseQuotes, quoteQuery, unitPrice } from './offers'
import { placeOrder, startOrder } from './orders'
import { addTransaction, transactionOf } from './transactions'
import { activeWalletOf } from './walletRecord'

/** Nobody makes a real transfer, so the sandbox lets it arrive after this time. */
const TRANSFER_COMES_AFTER = 15_000

/**
 * Slightly more than the app's own limit of 15,000, because an order for a given amount of crypto can cost a little
 * more than the limit.
 */
const MAX_ORDER_VALUE = '15100'

const orderBody = object({
  baseAssetId: shortText().required(),
  quoteAssetId: shortText().required(),
  quoteAmount: quotedAmount().required(),
  finalDestinationWalletId: shortText().required(),
})

const assets = [...TOKENS, ...BUYABLE]
const fiats = [EUR, USD]

/** Purchases by bank transfer: money for the customer's own wallet, or coins for a linked one. */
export function bankOrdersApi(sandbox: Sandbox) {
  const api = new Hono()

  api.get('/quote/buy', async c => {
    accountOf(c, sandbox)
    const request = quoteRequestOf(await queryOf(c, quoteQuery))
    return respond(c, purchaseQuotes(request, sandbox.now()))
  })

  api.post('/banking/buy', async c => {
    const account = accountOf(c, sandbox)
    const now = sandbox.now()
    const { baseAssetId, quoteAssetId, quoteAmount, finalDestinationWalletId } = await bodyOf(c, orderBody)
    const asset = assets.find(({ id }) => id === baseAssetId)
    const fiat = fiats.find(({ id }) => id === quoteAssetId)
    if (!asset || !fiat) throw notFound('This pair')
    const paid = decimalOfAmount(quoteAmount)
    if (unitsOf(paid) < unitsOf(MIN_ORDER_VALUE))
      throw new Refusal(400, `The minimum is ${MIN_ORDER_VALUE} ${fiat.symbol}`)
    if (unitsOf(paid) > unitsOf(MAX_ORDER_VALUE))
      throw new Refusal(400, 'This is more than one order can have')
    const order = { asset, fiat, paid, walletId: finalDestinationWalletId }
    return respond(c, transactionOf(account, buy(account, order, now, now + TRANSFER_COMES_AFTER), now))
  })
  return api
}

interface Purchase {
  asset: AvailableAsset
  fiat: AvailableAsset
  paid: string
  walletId: string
}

/** Places an order that is paid at `paidAt`. The assets arrive in the wallet when the order is done. */
function buy(
  account: Account,
  { asset, fiat, paid, walletId }: Purchase,
  now: number,
  paidAt: number,
  add: typeof placeOrder = placeOrder,
) {
  const isTopUp = walletId === account.wallet?.walletId
  const linked = account.linkedWallets.find(({ id }) => id === walletId)
  if (isTopUp) activeWalletOf(account, now)
  else if (!linked) throw notFound('This wallet')

  const price = unitPrice(asset, fiat, now)
  const { processingFees, networkFees } = feesOf(asset)
  const bought = over(minus(paid, plus(processingFees, networkFees)), price)
  const { id } = add(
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
      processingFee: processingFees,
      networkFee: networkFees,
      destinationWallet: linked ?? { id: walletId, address: account.signer.address ?? undefined },
    },
    now,
  )
  startOrder(account, id, paidAt, {
    assetId: linked ? coinIdAt(linked.address, asset) : asset.id,
    amount: bought,
  })
  return id
}

/** A bank transfer has arrived that no order was placed for. The recurring buy decides what it buys. */
export function receiveTransfer(account: Account, amount: string, now: number) {
  const asset = assets.find(({ id }) => id === account.autobuy?.assetId)
  if (!account.autobuy || !asset) throw notFound('A recurring buy')
  const purchase = { asset, fiat: EUR, paid: amount, walletId: account.autobuy.walletId }
  return buy(account, purchase, now, now, addTransaction)
}
