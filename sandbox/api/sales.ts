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
import { askedOf, cutTo, LEAST, quoteQuestion, saleQuotes, unitPrice } from './offers'
import { comesAfter, giveUpSales, newDeposit, startOrder } from './orders'
import { addTransaction, transactionOf } from './transactions'

const saleQuestion = quoteQuestion.shape({ paymentMethod: shortText().required() })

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
    const asked = askedOf(await queryOf(c, saleQuestion))
    return answer(c, saleQuotes(asked, sandbox.now()))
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
    const paidOut = cutTo(fiat, times(sold, rate))
    if (unitsOf(paidOut) < unitsOf(LEAST)) throw new Refusal(400, `The minimum is ${LEAST} ${fiat.symbol}`)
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
    startOrder(account, id, now + comesAfter(wallet), {
      assetId: coinsAt(wallet.address, coin),
      amount: `-${sold}`,
    })
    return answer(c, transactionOf(account, id, now))
  })
  return api
}
