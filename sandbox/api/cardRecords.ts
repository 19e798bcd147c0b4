import { randomInt, randomUUID } from 'node:crypto'
import type { CardProduct, UserCard } from '@/features/customer/cards/cardModel'
import { notFound } from '../core/responses'
import type { Account, Card } from '../core/state'

export const CARD_PRODUCTS: CardProduct[] = [
  {
    id: 'virtual-card',
    type: 'VIRTUAL',
    status: 'ACTIVE',
    name: 'Virtual Card',
    colours: ['#5A8BFF#6A3DF0'],
    prompt: 'FREE',
  },
  {
    id: 'plastic-card',
    type: 'PLASTIC',
    status: 'ACTIVE',
    name: 'Plastic Card',
    colours: ['#1A1A1A#4D4D4D'],
    prompt: 'FREE',
  },
  {
    id: 'metal-card',
    type: 'METAL',
    status: 'PRE_ORDER',
    name: 'Metal Card',
    colours: ['#8A8D91#3A3C40'],
    prompt: '5.99 EUR',
  },
]

const SECOND = 1000

/** How long after the order each change happens. */
const ISSUED_AFTER = 5 * SECOND
const SENT_AFTER = 15 * SECOND
const DELIVERED_AFTER = 45 * SECOND

const NAMES = { VIRTUAL: 'Virtual card', PLASTIC: 'Plastic card', METAL: 'Metal card' }

/** A card that the customer has not used yet. */
export const newCard = (type: keyof typeof NAMES, details: Partial<Card>): Card => ({
  id: randomUUID(),
  type,
  status: 'REGISTERED',
  maskedPan: String(randomInt(1000, 9999)),
  displayName: NAMES[type],
  isStaticPasswordSet: false,
  isChipActivated: false,
  isAddedToOsWallet: false,
  ...details,
})

export const orderedCard = (type: keyof typeof NAMES, details: Partial<Card>, now: number) =>
  newCard(type, {
    issuedAt: now + ISSUED_AFTER,
    ...(type !== 'VIRTUAL' && { sentAt: now + SENT_AFTER, deliveredAt: now + DELIVERED_AFTER }),
    ...details,
  })

/**
 * Applies the changes whose time has come. Each is applied once, so that it does not undo what a test changes later.
 */
function applyDueChanges(card: Card, now: number) {
  const { shippingDetails: shipping, issuedAt, sentAt, deliveredAt } = card
  if (issuedAt !== undefined && now >= issuedAt) {
    // The customer activates a plastic card when it has arrived.
    card.status = card.type === 'VIRTUAL' ? 'ACTIVE' : 'INACTIVE'
    delete card.issuedAt
  }
  if (shipping && sentAt !== undefined && now >= sentAt) {
    shipping.status = 'IN_PROGRESS'
    delete card.sentAt
  }
  if (shipping && deliveredAt !== undefined && now >= deliveredAt) {
    shipping.status = 'COMPLETED'
    delete card.deliveredAt
  }
}

export function cardsOf(account: Account, now: number): Card[] {
  for (const card of account.cards) applyDueChanges(card, now)
  return account.cards
}

export function cardOf(account: Account, id: string, now: number): Card {
  const card = cardsOf(account, now).find(known => known.id === id)
  if (!card) throw notFound('This card')
  return card
}

/** The card without the fields that only the sandbox needs. */
export function cardRecord(card: Card): UserCard {
  const { requestId: _, issuedAt: _issued, sentAt: _sent, deliveredAt: _delivered, ...record } = card
  return record
}

const PAN_START = '555555555555'

export const panOf = ({ maskedPan }: UserCard) => PAN_START + maskedPan

/** Whether a card with this number exists. */
export const isKnownPan = (pan: string) => new RegExp(`^${PAN_START}\\d{4}$`).test(pan)
