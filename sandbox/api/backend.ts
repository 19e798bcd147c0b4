import { Hono } from 'hono'
import { respond, notFound } from '../core/responses'
import { countries } from '../core/countries'
import { respondingWith } from '../core/emptyValues'
import type { Sandbox } from '../core/sandbox'
import { authApi } from './auth'
import { bankingApi } from './banking'
import { bankAccountsApi } from './bankAccounts'
import { bankOrdersApi } from './bankOrders'
import { bridgingApi } from './bridging'
import { cardDataApi } from './cardData'
import { cardsApi } from './cards'
import { cashbackApi } from './cashback'
import { catalogueApi } from './catalogue'
import { exchangeApi } from './exchange'
import { kycApi } from './kyc'
import { linkedWalletsApi, recipientsApi } from './linkedWallets'
import { paymentMethodsApi } from './paymentMethods'
import { rewardsApi } from './rewards'
import { salesApi } from './sales'
import { savingsApi } from './savings'
import { sessionsApi } from './sessions'
import { signerApi } from './signer'
import { tradingApi } from './trading'
import { transactionsApi } from './transactions'
import { userApi } from './user'
import { waitlistsApi } from './waitlists'
import { walletApi } from './wallet'

/** Zorvi's own backend. */
export function backend(sandbox: Sandbox) {
  const api = new Hono({ strict: false })
  api.use(respondingWith(() => sandbox.state.settings.emptyValues))
  api.route('/auth', sessionsApi(sandbox))
  api.route('/auth', authApi(sandbox))
  api.route('/', userApi(sandbox))
  api.route('/', kycApi(sandbox))
  api.route('/cards', cardsApi(sandbox))
  api.route('/v1/cards', cardDataApi(sandbox))
  api.route('/portalhq', signerApi(sandbox))
  api.route('/magic-wallet', walletApi(sandbox))
  api.route('/transaction', transactionsApi(sandbox))
  api.route('/banking', bankingApi(sandbox))
  api.route('/', bankOrdersApi(sandbox))
  api.route('/', salesApi(sandbox))
  api.route('/', bridgingApi(sandbox))
  api.route('/externalbankaccount', bankAccountsApi(sandbox))
  // Before `catalogueApi`, because its route `/asset/available/crypto/:direction` would match the trading catalogue
  // too, which has another format.
  api.route('/', tradingApi(sandbox))
  api.route('/', catalogueApi(sandbox))
  api.route('/', paymentMethodsApi(sandbox))
  api.route('/yield', savingsApi(sandbox))
  api.route('/exchange', exchangeApi(sandbox))
  api.route('/cashback', cashbackApi(sandbox))
  api.route('/', rewardsApi(sandbox))
  api.route('/waitlist', waitlistsApi(sandbox))
  api.route('/', linkedWalletsApi(sandbox))
  api.route('/', recipientsApi(sandbox))

  // The app also requests this before the login.
  api.get('/settings/countries', c => respond(c, countries))

  api.all('*', c => {
    throw notFound(`${c.req.method} ${c.req.path}`)
  })
  return api
}
