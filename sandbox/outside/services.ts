import { Hono } from 'hono'
import type { Sandbox } from '../core/sandbox'
import { feedbackTable } from './feedback'
import { maps } from './maps'
import { escapeHtml, page } from './page'
import { walletListings } from './walletListings'

const PAPER = 'This is the sandbox: nothing here is binding, and no money is real.'

/** Any 32 bytes in Base58 will do. */
const SOLANA_BLOCK = 'FeW39QyEMkoLFU3YxEYnMjckJksKkX5KsSmxF5WuegvG'

/** The services of other companies that the app uses. */
export function outsideServices(sandbox: Sandbox) {
  const { state } = sandbox
  const services = new Hono()

  services.get('/ip-echo', c => c.json({ ip: '203.0.113.7' }))

  services.get('/analytics/api/projects/:project/feature_flags/:flag', c => {
    const { active, payload } = state.settings.storeVersion
    return c.json({ active, filters: { payloads: payload === null ? {} : { true: payload } } })
  })
  // Accepts the events of the product analytics, and drops them.
  services.all('/analytics/*', c => c.json({ status: 1 }))

  services.route('/wallet-listings', walletListings())

  // To build a transfer on Solana, the app requests only the latest block.
  services.post('/solana', async c => {
    const { id } = await c.req.json<{ id: string }>()
    const value = { blockhash: SOLANA_BLOCK, lastValidBlockHeight: 1 }
    return c.json({ jsonrpc: '2.0', id, result: { context: { slot: 1 }, value } })
  })

  services.route('/maps', maps())

  services.get('/web/:page{issuers/eura|issuers/usdc|swaps|savings|savings/pool|savings/strategy}', c =>
    c.html(page('Another company', `<p>${PAPER}</p>`)),
  )
  services.get('/store/:store{ios|android}', c =>
    c.html(page('Zorvi in the app store', `<p>Here the newest version would be installed. ${PAPER}</p>`)),
  )
  services.get('/web/terms-and-conditions', c => c.html(page('Terms and Conditions', `<p>${PAPER}</p>`)))
  services.get('/web/privacy-policy', c => c.html(page('Privacy Policy', `<p>${PAPER}</p>`)))
  services.get('/web/fees', c => c.html(page('Fees', `<p>Buying costs nothing here. ${PAPER}</p>`)))
  services.get('/web/sold-assets', c =>
    c.html(page('What can be sold', `<p>Ether, USDC, POL and SOL. ${PAPER}</p>`)),
  )
  services.get('/web/referral', c => {
    const code = escapeHtml(c.req.query('code') ?? '')
    return c.html(
      page(
        'A friend invites you to Zorvi',
        // The settings need a login. For a new friend the link waits until they have signed up, and then opens the
        // page for the code.
        `<p>Their code is <b>${code}</b>. Keep it: once you have signed up, the app asks for it.</p>
<p><a href="/goToRoute?routeName=SETTINGS_MODAL&screen=WhiteList">Open the app</a></p>`,
      ),
    )
  })
  services.get('/web/social/:network', c => c.html(page('Zorvi elsewhere', `<p>${PAPER}</p>`)))
  services.route('/feedback', feedbackTable(sandbox))
  services.get('/explorer/:kind{tx|address}/:id', c =>
    c.html(page('Block explorer', `<p>${escapeHtml(c.req.param('id'))}</p><p>${PAPER}</p>`)),
  )
  return services
}
