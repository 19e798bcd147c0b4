import type { CollectedKycInfo } from '../identity/kycModel'

export enum CARD_TYPE {
  VIRTUAL = 'VIRTUAL',
  PLASTIC = 'PLASTIC',
  METAL = 'METAL',
}

/** Whether a product can be had yet. */
export enum CARD_STATUS {
  ACTIVE = 'ACTIVE',
  PRE_ORDER = 'PRE_ORDER',
}

/** Where one card of the user stands. */
export enum CARDS_STATUSES {
  REGISTERED = 'REGISTERED',
  PENDING = 'PENDING',
  ACTIVE = 'ACTIVE',
  FROZEN = 'FROZEN',
  INACTIVE = 'INACTIVE',
}

export enum CardShippingStatus {
  CREATED = 'CREATED',
  IN_PROGRESS = 'IN_PROGRESS',
  COMPLETED = 'COMPLETED',
}

/** Where the user stands in the card programme. */
export enum CARD_ONBOARDING_STATUS {
  STARTED = 'STARTED',
  NOT_STARTED = 'NOT_STARTED',
  IN_REVIEW = 'IN_REVIEW',
  APPROVED = 'APPROVED',
  REJECTED = 'REJECTED',
  RETRY = 'RETRY',
  NOT_ALLOWED = 'NOT_ALLOWED',
  FAILED = 'FAILED',
}

/** Whether the wallet lets the card spend from it. */
export enum CardSignerStatus {
  NOT_INSTALLED = 'NOT_INSTALLED',
  UNINSTALLED = 'UNINSTALLED',
  INSTALLED = 'INSTALLED',
}

export interface CardShippingAddress {
  street?: string
  city?: string
  state?: string
  postcode?: string
  /** Alpha-3 code. */
  country?: string
}

/** Where a plastic card is on its way to the customer. */
export interface CardShippingDetails {
  status?: `${CardShippingStatus}`
  address?: CardShippingAddress
}

/** A card of the user; every field may be missing. */
export interface UserCard {
  id?: string
  type?: `${CARD_TYPE}`
  status?: `${CARDS_STATUSES}`
  /** One or two colours, each "#" and hexadecimal digits, written one after the other. */
  colour?: string
  maskedPan?: string
  displayName?: string
  isStaticPasswordSet?: boolean
  isChipActivated?: boolean
  isAddedToOsWallet?: boolean
  shippingDetails?: CardShippingDetails
}

/** A kind of card that can be ordered. */
export interface CardProduct {
  id?: string
  type?: `${CARD_TYPE}`
  status?: `${CARD_STATUS}`
  name?: string
  /** In the form of a card's colour. */
  colours?: string[]
  /** The price as text; "FREE" for none. */
  prompt?: string
}

export interface IssueCardRequest {
  cardProductId: string
  /** A version 4 UUID: the same one orders one card, however often it is sent. */
  requestId: string
  colour?: string
  /** For a plastic card. */
  shippingAddress?: CardShippingAddress
}

/** What the choice of a card calls each kind; the last one is no kind, but a card that the customer has already. */
export const CARD_TYPE_LABEL_MAP = {
  VIRTUAL: 'Virtual',
  PLASTIC: 'Plastic',
  METAL: '17g Metal',
  SYNC_CARD: 'Link a card',
} as const

/** What a card asks for beyond the identity check. */
export interface CardOnboardingInfo extends CollectedKycInfo {
  /** A country's name. */
  placeOfBirth: string
  tin: string
  gender: 'M' | 'F'
}
