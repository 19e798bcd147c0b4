/*
 * Handles the customer's cards from the order to freezing, and hands out links to pages for the
 * secret details. An order only stores a card with the times of its next steps; no timer runs, and
 * `cardsOf` and `cardOf` apply what is due when the cards are next read. Handlers that act on an
 * existing card therefore start from `cardOf`. The page endpoints change nothing on the card
 * themselves and answer with a link.
 */
import { Hono, type Context } from 'hono'
import { object, string } from 'yup'
import type { CARDS_STATUSES } from '@/features/customer/cards/cardModel'
import { accountOf } from '../core/accounts'
import { respond, bodyOf, done, notFound, Refusal } from '../core/responses'
import { shortText } from '../core/fields'
import type { Sandbox } from '../core/sandbox'
import { demandSecondFactor } from '../core/secondFactor'
import type { CardPage } from '../core/state'
import { openCardPage } from '../outside/cardPages'
import { CARD_PRODUCTS, cardOf, cardRecord, cardsOf, orderedCard } from './cardRecords'
import { cardOnboardingOf } from './kycCheck'

/**
 * Only the state may be missing.
 */
const address = object({
  street: shortText().required(),
  city: shortText().required(),
  state: shortText(),
  postcode: shortText().required(),
  country: string()
    .matches(/^[A-Z]{3}$/, 'A country has a code of three letters')
    .required(),
})

/**
 * The address is optional here because a virtual card needs none. The handler demands it for a
 * plastic card.
 */
const order = object({
  cardProductId: shortText().required(),
  requestId: string().uuid().required(),
  colour: shortText(),
  shippingAddress: address.default(undefined),
}).noUnknown()

/** The endpoints of the customer's cards: to order and freeze them, and to open the card provider's pages. */
export function cardsApi(sandbox: Sandbox) {
  const api = new Hono()
  // `now` is called without its object, so it must not rely on `this`.
  const { now } = sandbox

  api.get('/products', c => {
    accountOf(c, sandbox)
    return respond(c, CARD_PRODUCTS)
  })
  api.get('/all', c => respond(c, cardsOf(accountOf(c, sandbox), now()).map(cardRecord)))

  api.post('/issue', async c => {
    const account = accountOf(c, sandbox)
    const { cardProductId, requestId, colour, shippingAddress } = await bodyOf(c, order)
    // A repeated request succeeds without a second card. This comes before the other checks, so a
    // repeat does not fail if the identity check has changed since.
    if (account.cards.some(card => card.requestId === requestId)) return done(c)
    // The empty object lets an unknown product end up as a missing type, which the next line
    // refuses.
    const { type } = CARD_PRODUCTS.find(({ id }) => id === cardProductId) ?? {}
    if (!type) throw notFound('This card')
    if (type === 'METAL') throw new Refusal(400, 'This card cannot be ordered yet')
    if (cardOnboardingOf(account, now()) !== 'APPROVED') {
      throw new Refusal(403, 'Please verify your identity first', { code: 'notAllowed' })
    }
    if (type === 'PLASTIC' && !shippingAddress) throw new Refusal(400, 'Where shall the card be sent?')
    const shipping = shippingAddress && { status: 'CREATED' as const, address: shippingAddress }
    const details = { requestId, colour, ...(shipping && { shippingDetails: shipping }) }
    // A virtual card becomes active 5 seconds after this time. A plastic one becomes inactive
    // after 5, and its shipping goes from created to in progress after 15 and to completed after
    // 45.
    account.cards.push(orderedCard(type, details, now()))
    return done(c)
  })

  // Changes the status only from the expected one. Freezing a card twice fails the second time,
  // because it is then FROZEN and not ACTIVE. Due changes are applied first, so a virtual card can
  // be frozen as soon as its 5 seconds are over.
  const move = (c: Context, from: `${CARDS_STATUSES}`, to: `${CARDS_STATUSES}`, refusal: string) => {
    const card = cardOf(accountOf(c, sandbox), c.req.param('id')!, now())
    if (card.status !== from) throw new Refusal(409, refusal, { code: 'conflict' })
    card.status = to
    return done(c)
  }
  api.post('/:id/freeze', c => move(c, 'ACTIVE', 'FROZEN', 'This card cannot be frozen now'))
  api.post('/:id/unfreeze', c => {
    // Only the way back needs a second factor. Freezing works without one, so that a customer can
    // stop a card quickly.
    demandSecondFactor(c, sandbox, accountOf(c, sandbox))
    return move(c, 'FROZEN', 'ACTIVE', 'This card is not frozen')
  })

  const openPage = (c: Context, purpose: CardPage['purpose']) => {
    const account = accountOf(c, sandbox)
    // The lookup refuses a card that is not in this account before a page is opened for it.
    const { id } = cardOf(account, c.req.param('id')!, now())
    return respond(c, { link: openCardPage(c, sandbox, account, id, purpose) })
  }
  api.get('/:id/sensitive-data', c => openPage(c, 'details'))
  api.post('/:id/reset-static-password', c => openPage(c, 'password'))
  api.post('/:id/reset-pin', c => {
    demandSecondFactor(c, sandbox, accountOf(c, sandbox))
    return openPage(c, 'pin')
  })
  api.post('/:id/activate', c => openPage(c, 'activation'))
  return api
}
