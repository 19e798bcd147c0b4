/*
 * Tells the app which chains, currencies and coins it can offer. The lists come from other
 * modules, and the handlers only choose between them.
 */
import { Hono } from 'hono'
import type { AvailableAsset } from '@/features/customer/wallet/walletModel'
import { accountOf } from '../core/accounts'
import { respond, notFound } from '../core/responses'
import type { Sandbox } from '../core/sandbox'
import { CHAINS, EUR, TOKENS, USD } from './assets'
import { BUYABLE, SELLABLE } from './market'
import { poolOf } from './pools'

/** The coins that the app offers, by kind of movement. */
const CRYPTO: Record<string, AvailableAsset[]> = {
  'regular-on-ramp': BUYABLE,
  'regular-off-ramp': SELLABLE,
  'magic-bridge-in': SELLABLE,
  'magic-bridge-out': TOKENS,
  'magic-on-ramp': TOKENS,
  'magic-off-ramp': TOKENS,
  'magic-exchange-in': TOKENS,
  'magic-exchange-out': TOKENS,
  'magic-home': TOKENS,
  'magic-yield-in': TOKENS,
  'magic-yield-out': TOKENS,
}

export function catalogueApi(sandbox: Sandbox) {
  const api = new Hono()

  api.get('/chain/available', c => respond(c, CHAINS))

  // The direction is not read: both currencies are offered for each one.
  api.get('/asset/available/fiat/:direction', c => {
    accountOf(c, sandbox)
    return respond(c, [EUR, USD])
  })

  api.get('/asset/available/crypto/:direction', c => {
    accountOf(c, sandbox)
    const poolId = c.req.query('poolId')
    // A pool in the query takes precedence, and the direction in the path is then not looked at.
    // Without one, the direction must be a key of `CRYPTO`: 'regular-on-ramp' gives the buyable
    // coins, while an unknown word finds nothing and is refused.
    const found = poolId ? poolOf(poolId).accepted : CRYPTO[c.req.param('direction')]
    if (!found) throw notFound('This direction')
    return respond(c, found)
  })
  return api
}
