/*
 * Serves a card's secret details in encrypted form, resets its PIN and password, and links a
 * plastic card by its number. Handlers get cards through `cardOf` or `cardsOf`, which first apply
 * the status changes that are due, so a status is current when it is checked. The changes demand a
 * second factor after their other checks, so a request that would fail anyway is refused before
 * that.
 */
import { createCipheriv, createHash, randomBytes, randomInt } from 'node:crypto'
import { Hono } from 'hono'
import { object, string } from 'yup'
import type { CardSensitiveData } from '@/features/cards/cardDataApi'
import { accountOf, bearerOf } from '../core/accounts'
import { respond, bodyOf, done, Refusal } from '../core/responses'
import { send } from '../core/messages'
import type { Sandbox } from '../core/sandbox'
import { demandSecondFactor } from '../core/secondFactor'
import { cardOf, cardsOf, isKnownPan, newCard, panOf } from './cardRecords'

/** Encrypts the data with the request's access token, so that only its owner can read it. */
function sealFor(token: string, data: CardSensitiveData): string {
  // GCM must not use an IV twice with the same key, and the key stays the same as long as the
  // token does. Each call therefore draws a new one.
  const iv = randomBytes(12)
  // The hash turns a token of any length into the 32 bytes that AES-256 needs.
  const cipher = createCipheriv('aes-256-gcm', createHash('sha256').update(token).digest(), iv)
  // The tag exists only after `final()`, so the order in this list matters. A reader must split
  // off the last 16 bytes as the tag and take the IV from before the dot, which base64 does not
  // use.
  const sealed = Buffer.concat([cipher.update(JSON.stringify(data)), cipher.final(), cipher.getAuthTag()])
  return `${iv.toString('base64')}.${sealed.toString('base64')}`
}

/** The backend that handles card numbers, passwords and PINs. */
export function cardDataApi(sandbox: Sandbox) {
  const api = new Hono()
  const { now } = sandbox

  api.get('/:id/sensitive-data', c => {
    const account = accountOf(c, sandbox)
    const card = cardOf(account, c.req.param('id'), now())
    if (card.status !== 'ACTIVE') throw new Refusal(409, 'This card is not in use', { code: 'conflict' })
    const { firstName, lastName } = account.kyc?.info ?? {}
    const data = {
      card_number: panOf(card),
      expiration_date: '12/28',
      security_password: '123',
      cardholder_name: `${firstName} ${lastName}`.toUpperCase(),
    }
    return respond(c, sealFor(bearerOf(c), data))
  })

  api.post('/:id/reset-pin', c => {
    const account = accountOf(c, sandbox)
    const card = cardOf(account, c.req.param('id'), now())
    demandSecondFactor(c, sandbox, account)
    const code = String(randomInt(1000, 9999))
    // The email address steps in only if the phone number is undefined. The channel stays SMS in
    // both cases.
    const { phoneNumber: to = account.email } = account
    const text = `The new PIN of your card •• ${card.maskedPan} is ${code}.`
    send(c, sandbox, { to, channel: 'SMS', subject: 'Your new card PIN', text, code })
    return done(c)
  })

  api.post('/:id/reset-static-password', async c => {
    const account = accountOf(c, sandbox)
    const card = cardOf(account, c.req.param('id'), now())
    await bodyOf(c, object({ password: string().min(8).max(30).required() }))
    demandSecondFactor(c, sandbox, account)
    // The password is checked for its length but not stored. The card only remembers that one is
    // set.
    card.isStaticPasswordSet = true
    return done(c)
  })

  api.post('/sync-in-person-card', async c => {
    const account = accountOf(c, sandbox)
    const { pan } = await bodyOf(c, object({ pan: string().required() }))
    if (!isKnownPan(pan)) throw new Refusal(400, 'We do not know this card number')
    if (cardsOf(account, now()).some(card => panOf(card) === pan)) {
      throw new Refusal(409, 'This card is linked already', { code: 'conflict' })
    }
    demandSecondFactor(c, sandbox, account)
    // The last four digits are enough to restore the number: `panOf` puts the fixed start before
    // them, which `isKnownPan` has required. The status replaces the default of `newCard`, and
    // without `issuedAt` no later change is due.
    const details = { status: 'INACTIVE', colour: '#1A1A1A#4D4D4D', maskedPan: pan.slice(-4) } as const
    account.cards.push(newCard('PLASTIC', details))
    return done(c)
  })
  return api
}
