import { randomBytes } from 'node:crypto'
import { Hono } from 'hono'
import { object } from 'yup'
import { accountOf } from '../core/accounts'
import { answer, bodyOf, notFound, queryOf, Refusal } from '../core/answers'
import { decimalOfAmount, times, unitsOf } from '../core/decimals'
import { quotedAmount, shortText } from '../core/fields'
import type { Sandbox } from '../core/sandbox'
import { EUR, USD } from './assets'
import { coinsAt } from './linkedWallets'
import { SELLABLE } from './market'
import { LEAST, pairOf, saleQuotes, unitPrice } from './offers'
import { payOrder, startOrder } from './orders'
import { addTransaction, transactionOf } from './transactions'

/** Nobody transfers by hand: it comes by itself. Whoever has a wallet app is given the time to use it. */
const BY_HAND_AFTER = 15_000
const BESIDE_APP_AFTER = 120_000

/** As the app names a wallet whose address was typed. */
const NAMELESS = 'UNKNOWN'

const quoteQuery = object({
  baseCurrencyCode: shortText().required(),
  quoteCurrencyCode: shortText().required(),
  chain: shortText(),
  paymentMethod: shortText().required(),
  baseCurrencyAmount: quotedAmount(),
  quoteCurrencyAmount: quotedAmount(),
})

const orderBody = object({
  baseAssetId: shortText().required(),
  quoteAssetId: shortText().required(),
  baseAmount: quotedAmount().required(),
  sourceWalletId: shortText().required(),
  destinationExternalBankAccountId: shortText().required(),
  note: shortText().defined(),
})

/** Each order has an address of its own, by which its payment is known. */
const newAddress = (isEvm: boolean) => (isEvm ? `0x${randomBytes(20).toString('hex')}` : SOLANA_ADDRESS)

/** Any address will do where nobody looks at the chain. */
const SOLANA_ADDRESS = '7EcDhSYGxXyscszYEp35KHN8vvw3svAuLKTzXwCFLtV'

/** Coins of linked wallets, sold to bank accounts. */
export function salesApi(sandbox: Sandbox) {
  const api = new Hono()

  api.get('/quote/sell', async c => {
    accountOf(c, sandbox)
    const { baseCurrencyCode, quoteCurrencyCode, chain, ...asked } = await queryOf(c, quoteQuery)
    const isByFiat = asked.quoteCurrencyAmount !== undefined
    const amount = decimalOfAmount(asked.quoteCurrencyAmount ?? asked.baseCurrencyAmount ?? '0')
    const pair = pairOf(baseCurrencyCode, quoteCurrencyCode, chain)
    const quotes = saleQuotes({ ...pair, [isByFiat ? 'fiatAmount' : 'cryptoAmount']: amount }, sandbox.now())
    return answer(c, quotes)
  })

  api.post('/banking/sell', async c => {
    const account = accountOf(c, sandbox)
    const now = sandbox.now()
    const order = await bodyOf(c, orderBody)
    const coin = SELLABLE.find(({ id }) => id === order.baseAssetId)
    const fiat = [EUR, USD].find(({ id }) => id === order.quoteAssetId)
    if (!coin || !fiat) throw notFound('This pair')
    const wallet = account.linkedWallets.find(({ id }) => id === order.sourceWalletId)
    if (!wallet) throw notFound('This wallet')
    const payee = account.bankAccounts?.find(({ id }) => id === order.destinationExternalBankAccountId)
    if (!payee) throw notFound('This bank account')

    const sold = decimalOfAmount(order.baseAmount)
    const rate = unitPrice(coin, fiat, now)
    const paidOut = times(sold, rate)
    if (unitsOf(paidOut) < unitsOf(LEAST)) throw new Refusal(400, `The minimum is ${LEAST} ${fiat.symbol}`)
    const walletAddress = newAddress(coin.isEvm)
    const { id } = addTransaction(
      account,
      {
        transactionGroupType: 'BANK_OFF_RAMP',
        initTransactionType: 'BANK_OFF_RAMP',
        mainAmount: sold,
        mainAmountAsset: coin,
        secondaryAmount: paidOut,
        secondaryAmountAsset: fiat,
        amountPaid: sold,
        paidAsset: coin,
        amountBought: paidOut,
        destinationAsset: fiat,
        rate,
        processingFee: '0',
        networkFee: '0',
        note: order.note,
        sourceWallet: wallet,
        destinationBankAccount: { fullName: payee.fullName, iban: payee.iban },
        depositDetails: { walletAddress, qrCode: `/cdn/qr/${walletAddress}.png` },
      },
      now,
    )
    const comesAfter = wallet.walletName === NAMELESS ? BY_HAND_AFTER : BESIDE_APP_AFTER
    startOrder(account, id, now + comesAfter, { assetId: coinsAt(wallet.address, coin), amount: `-${sold}` })
    return answer(c, transactionOf(account, id, now))
  })
  return api
}

/** A payment that is seen on the chain, whether or not anybody tells of it. */
export function seePayment({ state, now }: Sandbox, payment: { txId: string; to: string }) {
  for (const account of state.accounts) {
    const order = account.transactions.find(
      ({ depositDetails }) => depositDetails?.walletAddress?.toLowerCase() === payment.to.toLowerCase(),
    )
    if (order) payOrder(account, { txId: payment.txId, transactionGroupId: order.id }, now())
  }
}
