/*
 * Quotes sales of coins for euros or dollars, and places them as orders paid out to a bank
 * account. An order first resolves its coin, currency, wallet and bank account and checks the
 * minimum, and changes the account only after that. It then gives up earlier sales, records the
 * transaction and starts the order, in this sequence.
 */
import { Hono } from 'hono'
import { object } from 'yup'
import { accountOf } from '../core/accounts'
import { respond, bodyOf, notFound, queryOf, Refusal } from '../core/responses'
import { decimalOfAmount, times, unitsOf } from '../core/decimals'
import { quotedAmount, shortText } from '../core/fields'
import type { Sandbox } from '../core/sandbox'
import { EUR, USD } from './assets'
import { coinIdAt } from './linkedWallets'
import { SELLABLE } from './market'
import { quoteRequestOf, roundDownTo, MIN_ORDER_VALUE, quoteQuery, saleQuotes, unitPrice } from './offers'
import { paymentDelay, giveUpSales, newDeposit, startOrder } from './orders'
import { addTransaction, transactionOf } from './transactions'

const saleQuery = quoteQuery.shape({ paymentMethod: shortText().required() })

const orderBody = object({
  baseAssetId: shortText().required(),
  quoteAssetId: shortText().required(),
  baseAmount: quotedAmount().required(),
  sourceWalletId: shortText().required(),
  destinationExternalBankAccountId: shortText().required(),
  note: shortText().defined(),
})

/** Sales of coins from linked wallets, paid out to bank accounts. */
export function salesApi(sandbox: Sandbox) {
  const api = new Hono()

  api.get('/quote/sell', async c => {
    accountOf(c, sandbox)
    const request = quoteRequestOf(await queryOf(c, saleQuery))
    return respond(c, saleQuotes(request, sandbox.now()))
  })

  api.post('/banking/sell', async c => {
    const account = accountOf(c, sandbox)
    // One time serves the whole order, so that the rate, the transaction and the start of the
    // payment agree.
    const now = sandbox.now()
    const order = await bodyOf(c, orderBody)
    const coin = SELLABLE.find(({ id }) => id === order.baseAssetId)
    const fiat = [EUR, USD].find(({ id }) => id === order.quoteAssetId)
    if (!coin || !fiat) throw notFound('This pair')
    const wallet = account.linkedWallets.find(({ id }) => id === order.sourceWalletId)
    if (!wallet) throw notFound('This wallet')
    // An account without a list of bank accounts also ends in "not found".
    const payee = account.bankAccounts?.find(({ id }) => id === order.destinationExternalBankAccountId)
    if (!payee) throw notFound('This bank account')

    const sold = decimalOfAmount(order.baseAmount)
    const rate = unitPrice(coin, fiat, now)
    // The payout uses the rate of this moment, not that of an earlier quote: 0.5 coins at 2000 pay
    // 1000.
    const paidOut = roundDownTo(fiat, times(sold, rate))
    // Compares units, because as text "9" would be larger than "10". The amount is already rounded
    // down here, and a refused order leaves earlier sales untouched.
    if (unitsOf(paidOut) < unitsOf(MIN_ORDER_VALUE))
      throw new Refusal(400, `The minimum is ${MIN_ORDER_VALUE} ${fiat.symbol}`)
    // Has to run before the new transaction is added, so that it cannot meet the new sale among
    // the old ones.
    giveUpSales(account, wallet, now)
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
        depositDetails: newDeposit(coin),
      },
      now,
    )
    // The amount is negative because the coins leave the linked wallet, whose address is part of
    // the asset's id.
    startOrder(account, id, now + paymentDelay(wallet), {
      assetId: coinIdAt(wallet.address, coin),
      amount: `-${sold}`,
    })
    return respond(c, transactionOf(account, id, now))
  })
  return api
}
