import type { CollectedKycInfo } from '../identity/kycModel'

export enum CARD_TYPE {
  VIRTUAL = 'VIRTUAL',
  PLASTIC = 'PLASTIC',
  METAL = 'METAL',
}

/** Whether a card product can be ordered now, or only pre-ordered. */
export enum CARD_STATUS {
  ACTIVE = 'ACTIVE',
  PRE_ORDER = 'PRE_ORDER',
}

/** The status of one card of the user. */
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

/** The status of the user's application for a card. */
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

/** Whether the card can spend money from the wallet, for which the wallet needs the card's signer. */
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

/** The delivery of a plastic card. */
export interface CardShippingDetails {
  status?: `${CardShippingStatus}`
  address?: CardShippingAddress
}

/** A card of the user. Every field can be missing. */
export interface UserCard {
  id?: string
  type?: `${CARD_TYPE}`
  status?: `${CARDS_STATUSES}`
  /** One or two colours without a separator, each "#" and hexadecimal digits. */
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
  /** In the same format as `colour` of `UserCard`. */
  colours?: string[]
  /** The price as a string; "FREE" if the card costs nothing. */
  prompt?: string
}

export interface IssueCardRequest {
  cardProductId: string
  /** A version 4 UUID. Requests with the same one order only one card, so a retry is safe. */
  requestId: string
  colour?: string
  /** For a plastic card. */
  shippingAddress?: CardShippingAddress
}

/** The labels where the customer selects a card. `SYNC_CARD` is no type: it links a card that they already have. */
export const CARD_TYPE_LABEL_MAP = {
  VIRTUAL: 'Virtual',
  PLASTIC: 'Plastic',
  METAL: '17g Metal',
  SYNC_CARD: 'Link a card',
} as const

/** The personal data for a card application: that of the identity check, and more. */
export interface CardOnboardingInfo extends CollectedKycInfo {
  /** The name of a country, not its code. */
  placeOfBirth: string
  tin: string
  gender: 'M' | 'F'
}
