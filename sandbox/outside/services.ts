import { Hono } from 'hono'
import type { Sandbox } from '../core/sandbox'
import { coin } from '../pictures/illustrations'
import { hueOf } from '../pictures/drawing'
import { page } from './page'

const WALLETS = ['MetaMask', 'Trust Wallet', 'Rainbow', 'Ledger Live', 'Zerion', 'Phantom']

const listings = Object.fromEntries(
  WALLETS.map(name => {
    const id = name.toLowerCase().replace(/\W/g, '-')
    return [id, { id, name, image_id: id }]
  }),
)

const PAPER = 'This is the sandbox: nothing here is binding, and no money is real.'

/** What the app asks of others than its backend. */
export function outsideServices({ state }: Sandbox) {
  const services = new Hono()

  services.get('/ip-echo', c => c.json({ ip: '203.0.113.7' }))

  services.get('/analytics/api/projects/:project/feature_flags/:flag', c => {
    const { active, payload } = state.settings.storeVersion
    return c.json({ active, filters: { payloads: payload === null ? {} : { true: payload } } })
  })
  // Events of the product analytics: taken and forgotten.
  services.all('/analytics/*', c => c.json({ status: 1 }))

  services.get('/wallet-listings/w3m/v1/getiOSListings', c => c.json({ listings, total: WALLETS.length }))
  services.get('/wallet-listings/w3m/v1/getWalletImage/:id', c => {
    const id = c.req.param('id')
    const letter = /^\w/.exec(id)?.[0]?.toUpperCase() ?? '?'
    return c.body(coin(letter, hueOf(id), 'tile'), 200, { 'Content-Type': 'image/svg+xml' })
  })

  services.get('/store/:store{ios|android}', c =>
    c.html(page('Zorvi in the app store', `<p>Here the newest version would be installed. ${PAPER}</p>`)),
  )
  services.get('/web/terms-and-conditions', c => c.html(page('Terms and Conditions', `<p>${PAPER}</p>`)))
  services.get('/web/privacy-policy', c => c.html(page('Privacy Policy', `<p>${PAPER}</p>`)))
  return services
}
