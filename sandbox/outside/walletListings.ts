import { Hono } from 'hono'
import { hueOf } from '../pictures/drawing'
import { coin } from '../pictures/illustrations'

/** Wallet apps and the links that open them. The app's test wallet responds in place of each of them. */
const WALLETS: Record<string, string> = {
  MetaMask: 'metamask://',
  'Trust Wallet': 'trust://',
  Rainbow: 'rainbow://',
  'Ledger Live': 'ledgerlive:',
  Zerion: 'zerion://',
  Uniswap: 'uniswap://',
  Safe: 'safe://',
  Argent: 'argent://app/',
  'Coinbase Wallet': 'cbwallet://',
  imToken: 'imtokenv2',
  Exodus: 'exodus://',
  // Has a web page, but no link to an app.
  'Web Wallet': '',
  // Acts like an app that is not on the phone and has no web page.
  'Not Installed': 'not-installed://',
}

const idOf = (name: string) => name.toLowerCase().replace(/\W/g, '-')

const listings = Object.fromEntries(
  Object.entries(WALLETS).map(([name, native]) => {
    const id = idOf(name)
    const universal = native.startsWith('not-installed') ? '' : `https://${id}.example`
    const android = `https://play.google.com/store/apps/details?id=com.example.${id.replace(/-/g, '')}`
    const ios = `https://apps.apple.com/app/${id}`
    return [id, { id, name, image_id: id, mobile: { native, universal }, app: { ios, android } }]
  }),
)

/** The directory of wallet apps, which another company runs. */
export function walletListings() {
  const directory = new Hono()
  directory.get('/w3m/v1/:list{get(iOS|Android|Mobile)Listings}', c =>
    c.json({ listings, total: Object.keys(listings).length }),
  )
  directory.get('/w3m/v1/getWalletImage/:id', c => {
    const id = c.req.param('id')
    const letter = /^\w/.exec(id)?.[0]?.toUpperCase() ?? '?'
    return c.body(coin(letter, hueOf(id), 'tile'), 200, { 'Content-Type': 'image/svg+xml' })
  })
  return directory
}
