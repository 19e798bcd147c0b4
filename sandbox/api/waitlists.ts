import { Hono } from 'hono'
import { object } from 'yup'
import { ProductsNamesEnum } from '@/features/rewards/waitlist/productNames'
import type { ProductProgress } from '@/features/rewards/waitlist/waitlistApi'
import { accountOf } from '../core/accounts'
import { respond, bodyOf, done } from '../core/responses'
import { email, oneOf } from '../core/fields'
import type { Sandbox } from '../core/sandbox'

const product = oneOf(...Object.values(ProductsNamesEnum))
const productBody = object({ email: email(), product })
const subscription = object({
  email: email(),
  product: product.required(),
  user_type: oneOf('RETAIL').required(),
})

const PROGRESS: Record<ProductsNamesEnum, number> = {
  WEB3_CARD: 0.76,
  BUY_CRYPTO: 0.62,
  CASH_OUT: 0.58,
  BANK_TRANSFER: 0.35,
  PAYMENT_LINKS: 0.2,
}

/** The place of a customer who has just joined. It improves by one every ten seconds. */
const LAST_PLACE = 1234
const PLACE_TAKES = 10_000

/** The waiting lists for products that are not available yet. */
export function waitlistsApi(sandbox: Sandbox) {
  const api = new Hono()

  api.post('/check', async c => {
    const { waitsFor = {} } = accountOf(c, sandbox)
    await bodyOf(c, productBody)
    return respond(c, { products: Object.keys(waitsFor) })
  })
  api.post('/counter', async c => {
    const { waitsFor = {} } = accountOf(c, sandbox)
    const { product } = await bodyOf(c, productBody)
    const since = product ? waitsFor[product] : Math.min(...Object.values(waitsFor))
    const moved = since === undefined ? 0 : Math.floor((sandbox.now() - since) / PLACE_TAKES)
    return respond(c, { counter: Math.max(LAST_PLACE - Math.max(moved, 0), 1) })
  })
  api.post('/subscribe', async c => {
    const account = accountOf(c, sandbox)
    const { product } = await bodyOf(c, subscription)
    account.waitsFor = { [product]: sandbox.now(), ...account.waitsFor }
    return done(c)
  })
  api.get('/product-progress', c => {
    accountOf(c, sandbox)
    const products = Object.entries(PROGRESS).map(([product, progress]) => ({ product, progress }))
    return respond(c, products as ProductProgress[])
  })
  return api
}
