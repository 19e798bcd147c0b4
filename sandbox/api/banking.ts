import { Hono } from 'hono'
import { object } from 'yup'
import { accountOf } from '../core/accounts'
import { respond, bodyOf, done } from '../core/responses'
import { shortText, walletAddress } from '../core/fields'
import type { Sandbox } from '../core/sandbox'
import type { Account } from '../core/state'
import { payOrder } from './orders'
import { cancelOrder } from './transactions'

/**
 * The bank account that the customer sends money to. The IBAN is a documentation example; the reference differs for
 * each customer.
 */
const bankAccountOf = ({ id }: Account) => ({
  iban: 'LT601010012345678901',
  bankReferenceId: `ZRV${id.slice(0, 8).toUpperCase()}`,
  bicSwiftCode: 'ZORVLT21XXX',
  bankName: 'Sandbox Bank',
  bankAddress: {
    street: 'Gedimino pr.',
    buildingNumber: '1',
    city: 'Vilnius',
    zipCode: '01103',
    country: { country_name: 'Lithuania' },
  },
})

const depositBody = object({
  /** A transaction hash, or a signature on Solana. */
  txId: shortText().required(),
  senderAddress: walletAddress().required(),
  transactionGroupId: shortText().required(),
})

export function bankingApi(sandbox: Sandbox) {
  const api = new Hono()

  api.get('/details/:currency', c => respond(c, bankAccountOf(accountOf(c, sandbox))))

  api.post('/cancel', async c => {
    const account = accountOf(c, sandbox)
    const { transactionGroupId } = await bodyOf(c, object({ transactionGroupId: shortText().required() }))
    cancelOrder(account, transactionGroupId, sandbox.now())
    return done(c)
  })

  // The app reports that a linked wallet has paid an order.
  api.post('/crypto-deposit/draft', async c => {
    const account = accountOf(c, sandbox)
    payOrder(account, await bodyOf(c, depositBody), sandbox.now())
    return done(c)
  })
  return api
}
