import { Hono } from 'hono'
import { accountOf } from '../core/accounts'
import { answer, notFound } from '../core/answers'
import { countries } from '../core/countries'
import type { Sandbox } from '../core/sandbox'
import { CHAINS } from './assets'
import { authApi } from './auth'
import { bankingApi } from './banking'
import { kycApi } from './kyc'
import { sessionsApi } from './sessions'
import { signerApi } from './signer'
import { transactionsApi } from './transactions'
import { userApi } from './user'
import { walletApi } from './wallet'

/** The product's own backend. */
export function backend(sandbox: Sandbox) {
  const api = new Hono({ strict: false })
  api.route('/auth', sessionsApi(sandbox))
  api.route('/auth', authApi(sandbox))
  api.route('/', userApi(sandbox))
  api.route('/', kycApi(sandbox))
  api.route('/portalhq', signerApi(sandbox))
  api.route('/magic-wallet', walletApi(sandbox))
  api.route('/transaction', transactionsApi(sandbox))
  api.route('/banking', bankingApi(sandbox))

  // Also asked before anybody has signed in.
  api.get('/settings/countries', c => answer(c, countries))
  api.get('/chain/available', c => answer(c, CHAINS))

  // Wallets of others: nobody has linked any yet.
  api.post('/recipients/phone-book', c => {
    accountOf(c, sandbox)
    return answer(c, { phoneBookEntries: {} })
  })
  for (const path of ['/wallet/all/external-crypto', '/web3/balances/all', '/external-crypto-wallet']) {
    api.get(path, c => {
      accountOf(c, sandbox)
      return answer(c, [])
    })
  }

  api.all('*', c => {
    throw notFound(`${c.req.method} ${c.req.path}`)
  })
  return api
}
