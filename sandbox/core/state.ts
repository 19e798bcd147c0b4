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

/**
 * Everything that the sandbox stores. It is saved as JSON, so it holds plain data only. Times are in milliseconds.
 */
export interface State {
  version: typeof STATE_VERSION
  /** The key with which the sandbox signs its tokens. */
  secret: string
  settings: SandboxSettings
  accounts: Account[]
  grants: Grant[]
  messages: Message[]
  /** Pages of the card provider that are open at the moment. */
  cardPages: CardPage[]
  /** The files of each cloud drive: by the owner's e-mail address, then by path. */
  cloudFiles: Record<string, Record<string, string>>
}

export type SecondFactor = 'EMAIL' | 'PIN_CODE' | 'SMS'

/** Settings that a test or a developer can change while the sandbox runs. */
export interface SandboxSettings {
  accessTokenSeconds: number
  /** The second factor that a request needs, by its path. A star stands for any id. */
  secondFactors: Record<string, SecondFactor>
  /** The feature flag that tells the app the newest version in the stores. */
  storeVersion: { active: boolean; payload: string | null }
  /** How many of the made-up contacts have no account. */
  strangers: number
  /** How the backend's responses write values that are false, 0 or empty. */
  emptyValues?: EmptyValues
}

export type UserStatus = 'USER_STATUS_ACTIVE' | 'USER_STATUS_WAITLIST' | 'USER_STATUS_NOT_ELIGIBLE'

export interface Account {
  id: string
  email: string
  status: UserStatus
  flags: string[]
  /** The app sends this token back together with the code from the sign-up's mail. */
  signUpToken?: string
  isEmailVerified: boolean
  phoneNumber?: string
  /** Missing until the first PIN is set. */
  pinHash?: string
  wrongPins: number
  lockedUntil: number
  /** Devices that log in without a one-time code. */
  devices: string[]
  /** The next device that logs in needs no one-time code. Every account that a preset makes starts like this. */
  trustsNextDevice: boolean
  /** Refresh tokens. Each works once. */
  sessions: string[]
  pushTokens: string[]
  kyc?: KycCheck
  cards: Card[]
  /** The recurring buy: the asset that arriving bank transfers are turned into, and the wallet that receives it. */
  autobuy?: { assetId: string; walletId: string; hasBeenChanged?: boolean }
  /** Wallets of other apps. */
  linkedWallets: ExternalCryptoWallet[]
  recipients: UserCryptoWallet[]
  /** Sales are paid out to these accounts. */
  bankAccounts?: BankAccount[]
  signer: Signer
  wallet?: Wallet
  /** A balance is the sum of all entries whose time (`from`) has come. */
  ledger: LedgerEntry[]
  operations: Operation[]
  transactions: Transaction[]
  /** The id of the account whose referral code this customer used. */
  invitedBy?: string
  /** This account's own single-use referral codes that somebody has used. */
  usedCodes?: string[]
  /** Made-up invited friends, who have no account. */
  friends?: Friend[]
  hasClaimedPass?: boolean
  /** When the customer joined each waiting list, by product. */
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

/** The status and the delivery change as time passes after the order, until the customer or a test changes them. */
export interface Card extends UserCard {
  id: string
  /** Sent with the order, so that a repeated request orders no second card. */
  requestId?: string
  issuedAt?: number
  /** Only cards that come by post have these two times. */
  sentAt?: number
  deliveredAt?: number
}

/** One identity check. Its status is worked out from the time when it was submitted. */
export interface KycCheck {
  tier: `${ZorviKycTierEnum}`
  levelName: string
  info: KycPersonalInfo
  submittedAt?: number
  submissions: number
  /** A status that the check never leaves, so that a test has time to look at it. */
  stays?: 'IN_REVIEW' | 'FAILED'
  /** The sections that the customer can still edit. If this is missing, all of them. */
  editable?: KycEditableSection[]
  /** The level and the data that an earlier check verified. */
  passed?: { levelName: string; info: KycPersonalInfo }
}

/** What the wallet service and the backend know about the wallet's key. */
export interface Signer {
  address: string | null
  /**
   * When a preset made the key, `cipherText` is missing at first. The sandbox encrypts the key when the backup is
   * requested.
   */
  backup?: { cipherText?: string; password: string; backupMethod: string }
  passwordPlaces: PasswordPlaces
  /**
   * Only for a wallet that a preset made. The first device downloads the private key. Once a device has confirmed
   * that it has the key, no other device gets it.
   */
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
  /** Missing until the customer has signed the deployment. */
  deployedAt?: number
  cardSigner: 'NOT_INSTALLED' | 'INSTALLED'
  cardSignerHash?: string
}

export interface Movement {
  assetId: string
  /** A decimal string, negative for money that is spent. */
  amount: string
  /** The yearly interest in per cent. */
  growth?: number
  /** The price that the customer paid for it, in dollars. */
  cost?: string
}

export interface LedgerEntry extends Movement {
  /** The entry counts towards the balance from this time on. */
  from: number
  /** The order that the entry belongs to. Cancelling the order removes the entry. */
  orderId?: string
}

/**
 * An operation that the customer has to sign. It is kept after it ran, so that a repeated submission does not run it
 * again.
 */
export interface Operation {
  id: string
  hash: string
  /** Missing for the deployment of the wallet. */
  details?: TransactionDetails
  movements: Movement[]
  /** The account that receives the money, if the receiver has an account in the sandbox. */
  receiverId?: string
  transactionId?: string
}

export interface TransactionDetails extends TransactionGroup {
  /** The savings pool whose list of transactions contains this one. */
  poolId?: string
  /** The app sends the same id again when it repeats a request. */
  requestId?: string
}

/** The status and the steps are worked out from `course` and the current time. */
export interface Transaction extends TransactionDetails {
  id: string
  createdAt: string
  course: Course
}

export interface Course {
  /** When the transfer starts. Missing for an order whose transfer never comes. */
  startsAt?: number
  takes: number
  ending: 'DONE' | 'CANCELLED' | 'EXPIRED' | 'BLOCKED' | 'DECLINED' | 'FAILED' | 'REVERTED'
}

/** A one-time code and a link token that were sent in the same message. Once either is used, both are invalid. */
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

/** A page of the card provider. It works once, for one card and one purpose. */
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
  /** A link that opens the app. */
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
