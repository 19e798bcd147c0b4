import { randomBytes } from 'node:crypto'
import type { UserCard } from '@/features/customer/cards/cardModel'
import type {
  KycEditableSection,
  KycPersonalInfo,
  ZorviKycTierEnum,
} from '@/features/customer/identity/kycModel'
import type {
  ExternalCryptoWallet,
  UserCryptoWallet,
} from '@/features/customer/linked-wallets/externalWalletModel'
import type { TransactionGroup } from '@/features/customer/transactions/transactionModel'
import type { ExternalBankAccount } from '@/features/sell/externalBankAccountApi'
import type { EmptyValues } from './emptyValues'

/** Everything the sandbox remembers. It is kept as JSON, so it holds plain data only; times are milliseconds. */
export interface State {
  version: typeof STATE_VERSION
  /** Signs the tokens that the sandbox gives out. */
  secret: string
  settings: SandboxSettings
  accounts: Account[]
  grants: Grant[]
  messages: Message[]
  /** Pages of the card provider that were asked for. */
  cardPages: CardPage[]
  /** Text by path, for each e-mail address that has a cloud drive. */
  cloudFiles: Record<string, Record<string, string>>
}

export type SecondFactor = 'EMAIL' | 'PIN_CODE' | 'SMS'

/** What a test or a curious person can change while the sandbox runs. */
export interface SandboxSettings {
  accessTokenSeconds: number
  /** The second factor that a request is refused for, by its path, with a star for an id. */
  secondFactors: Record<string, SecondFactor>
  /** The flag that names the newest version in the stores. */
  storeVersion: { active: boolean; payload: string | null }
  /** How many of the test contacts do not use the app. */
  strangers: number
  /** What the backend does with what is false, 0 or empty. */
  emptyValues?: EmptyValues
}

export type UserStatus = 'USER_STATUS_ACTIVE' | 'USER_STATUS_WAITLIST' | 'USER_STATUS_NOT_ELIGIBLE'

export interface Account {
  id: string
  email: string
  status: UserStatus
  flags: string[]
  /** Belongs to the sign-up that waits for its e-mailed code. */
  signUpToken?: string
  isEmailVerified: boolean
  phoneNumber?: string
  /** Missing until the first PIN is set. */
  pinHash?: string
  wrongPins: number
  lockedUntil: number
  /** Devices that log in with the PIN alone. */
  devices: string[]
  /** The next device to log in is trusted: so an account made for somebody needs no code at first. */
  trustsNextDevice: boolean
  /** Refresh tokens; each serves once. */
  sessions: string[]
  pushTokens: string[]
  kyc?: KycCheck
  cards: Card[]
  /** Until the customer has saved one, it is what every new wallet comes with. */
  autobuy?: { assetId: string; walletId: string; hasBeenChanged?: boolean }
  /** Wallets of other apps. */
  linkedWallets: ExternalCryptoWallet[]
  recipients: UserCryptoWallet[]
  /** To which sales are paid out. */
  bankAccounts?: BankAccount[]
  signer: Signer
  wallet?: Wallet
  /** Balances are the sum of what has arrived. */
  ledger: LedgerEntry[]
  operations: Operation[]
  transactions: Transaction[]
  /** Who sent the code that the account came with. */
  invitedBy?: string
  /** Of those that serve once. */
  usedCodes?: string[]
  /** Friends who exist on paper only. */
  friends?: Friend[]
  hasClaimedPass?: boolean
  /** Since when, by product. */
  waitsFor?: Record<string, number>
}

export interface BankAccount extends ExternalBankAccount {
  relation: 'OWNER' | 'CONTACT'
}

export interface Friend {
  name?: string
  phone?: string
  email: string
  stepsDone: number
}

/** Its status and its delivery follow from when it was ordered, until the customer or a switch changes them. */
export interface Card extends UserCard {
  id: string
  /** Of the order. */
  requestId?: string
  issuedAt?: number
  /** Of one that comes by post. */
  sentAt?: number
  deliveredAt?: number
}

/** One identity check. Its status follows from when it was submitted. */
export interface KycCheck {
  tier: `${ZorviKycTierEnum}`
  levelName: string
  info: KycPersonalInfo
  submittedAt?: number
  submissions: number
  /** Where it stays for good, so that it can be looked at. */
  stays?: 'IN_REVIEW' | 'FAILED'
  /** What can still be changed; without it all can. */
  editable?: KycEditableSection[]
  /** What an earlier check has verified. */
  passed?: { levelName: string; info: KycPersonalInfo }
}

/** The wallet's key as the wallet service and the backend know it. */
export interface Signer {
  address: string | null
  /** The text is missing until it is asked for when the key was made here: encrypting takes a second. */
  backup?: { cipherText?: string; password: string; backupMethod: string }
  passwordPlaces: PasswordPlaces
  /** The key of a wallet that the sandbox made itself. A device gets it until one has said that it keeps it. */
  madeHere?: { privateKey: string; isHandedOver: boolean }
}

export interface PasswordPlaces {
  passwordStoredInICloud: boolean
  passwordStoredInGoogleCloud: boolean
  passwordInEmailConfirmed: boolean
}

export interface Wallet {
  id: string
  walletId: string
  chainId: number
  /** Missing until the deployment is signed. */
  deployedAt?: number
  cardSigner: 'NOT_INSTALLED' | 'INSTALLED'
  cardSignerHash?: string
}

export interface Movement {
  assetId: string
  /** Decimal text, negative for what is spent. */
  amount: string
  /** By how many per cent it grows in a year. */
  growth?: number
  /** What was paid for it, in dollars. */
  cost?: string
}

export interface LedgerEntry extends Movement {
  /** Counts from then on. */
  from: number
  /** Of an order: nothing comes once that is cancelled. */
  orderId?: string
}

/** What waits for its signature, and afterwards what came of it: a repeated submission changes nothing. */
export interface Operation {
  id: string
  hash: string
  /** Missing for the deployment of the wallet. */
  details?: TransactionDetails
  movements: Movement[]
  /** The account that gets the money, when it is one of the sandbox. */
  receiverId?: string
  transactionId?: string
}

export interface TransactionDetails extends TransactionGroup {
  /** The savings pool in whose list it stands. */
  poolId?: string
  /** Tells a repeated request from a new one. */
  requestId?: string
}

/** Its status and its steps follow from its course. */
export interface Transaction extends TransactionDetails {
  id: string
  createdAt: string
  course: Course
}

export interface Course {
  /** When the money is on its way. Missing for an order whose transfer never comes. */
  startsAt?: number
  takes: number
  ending: 'DONE' | 'CANCELLED' | 'EXPIRED' | 'BLOCKED' | 'DECLINED' | 'FAILED' | 'REVERTED'
}

/** A code and a link token that were sent together. Using either uses up both. */
export interface Grant {
  purpose: 'sign-up' | 'phone' | 'first-pin' | 'pin-reset' | 'login' | 'social-login' | 'second-factor'
  email: string
  token: string
  code?: string
  /** The code works on this device only. */
  device?: string
  phone?: string
  expiresAt: number
}

/** Serves one card for one purpose, and once. */
export interface CardPage {
  token: string
  accountId: string
  cardId: string
  purpose: 'details' | 'password' | 'pin' | 'activation'
  isConfirmed: boolean
  expiresAt: number
}

export interface Message {
  id: string
  to: string
  channel: 'EMAIL' | 'SMS'
  subject: string
  text: string
  code?: string
  /** The address that opens the app. */
  link?: string
  sentAt: number
}

export const STATE_VERSION = 5

export const createState = (): State => ({
  version: STATE_VERSION,
  secret: randomBytes(32).toString('hex'),
  settings: {
    accessTokenSeconds: 900,
    secondFactors: { 'auth/pin/change': 'EMAIL', 'cards/*/unfreeze': 'EMAIL' },
    strangers: 12,
    emptyValues: 'sent',
    storeVersion: { active: false, payload: JSON.stringify({ appVersion: '1.20.0', forceUpdate: false }) },
  },
  accounts: [],
  grants: [],
  messages: [],
  cardPages: [],
  cloudFiles: {},
})
