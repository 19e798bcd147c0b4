import type { ExternalCryptoWallet } from '../linked-wallets/externalWalletModel'
import { withDecimalStrings } from '../decimalStrings'
import type { AvailableAsset } from '../wallet/walletModel'

export enum TRANSACTION_TYPES_ENUM {
  /** Crypto bought with a bank transfer. */
  BANK_ON_RAMP = 'BANK_ON_RAMP',
  /** Crypto of a linked wallet sold for a payout to a bank. */
  BANK_OFF_RAMP = 'BANK_OFF_RAMP',
  /** Crypto bought by card. */
  CARD_ON_RAMP = 'CARD_ON_RAMP',
  /** A transfer between the wallets of two users. */
  MAGIC_WALLET_P2P = 'MAGIC_WALLET_P2P',
  /** Crypto received from outside. */
  MAGIC_WALLET_DEPOSIT = 'MAGIC_WALLET_DEPOSIT',
  /** Crypto sent to an address outside. */
  MAGIC_WALLET_WITHDRAW = 'MAGIC_WALLET_WITHDRAW',
  /** A purchase, a refund or a cash withdrawal with a card. */
  MAGIC_WALLET_CARD_PAYMENT = 'MAGIC_WALLET_CARD_PAYMENT',
  /** A top-up by bank transfer. */
  MAGIC_BANK_ON_RAMP = 'MAGIC_BANK_ON_RAMP',
  /** A top-up from a linked wallet, bridged from its chain. */
  MAGIC_BRIDGING = 'MAGIC_BRIDGING',
  MAGIC_YIELD_DEPOSIT = 'MAGIC_YIELD_DEPOSIT',
  MAGIC_YIELD_WITHDRAWAL = 'MAGIC_YIELD_WITHDRAWAL',
  /** Collected cashback, paid out to the wallet. */
  MAGIC_WALLET_CASHBACK = 'MAGIC_WALLET_CASHBACK',
  /** One asset of the wallet for another. */
  MAGIC_EXCHANGE = 'MAGIC_EXCHANGE',
  /** The same with a listed asset. */
  MAGIC_TRADE = 'MAGIC_TRADE',
}

export type TransactionType = `${TRANSACTION_TYPES_ENUM}`

/** Each has a row in the lists and a page that opens from it. Of what was bought by card there is only a picture. */
export type TransactionTypeWithPage = Exclude<TransactionType, 'CARD_ON_RAMP'>

export enum TransactionGroupStatus {
  COMPLETED = 'COMPLETED',
  PENDING = 'PENDING',
  CANCELLED = 'CANCELLED',
  REJECTED = 'REJECTED',
  EXPIRED = 'EXPIRED',
}

/** How far an operation is, as the customer is told. */
export enum TRANSACTION_STEPS_STATUS_ENUM {
  DRAFTED = 'DRAFTED',
  /** An order that waits for the customer's transfer; only now can it be cancelled. */
  WAITING = 'WAITING',
  /** A card payment stays so until the merchant claims it. */
  PROCESSING = 'PROCESSING',
  PENDING = 'PENDING',
  DONE = 'DONE',
  CANCELLED = 'CANCELLED',
  /** Stopped by the prevention of fraud, as is what was declined. */
  BLOCKED = 'BLOCKED',
  DECLINED = 'DECLINED',
  /** A card payment that no merchant has claimed: the money is back. */
  REVERTED = 'REVERTED',
}

/** The server also knows an operation that failed. */
export type TransactionStepsStatus = `${TRANSACTION_STEPS_STATUS_ENUM}` | 'FAILED'

/** What became of an order as a whole. */
export enum TransactionStatus {
  DRAFTED = 'DRAFTED',
  IN_PROGRESS = 'IN_PROGRESS',
  UNDER_REVIEW = 'UNDER_REVIEW',
  ON_HOLD = 'ON_HOLD',
  REJECTED = 'REJECTED',
  COMPLETED = 'COMPLETED',
}

/** Of a transfer between users, as this user sees it. */
export enum TransactionDirection {
  OUTBOUND = 'OUTBOUND',
  INBOUND = 'INBOUND',
}

/** Of a card payment: `CREDIT` is money that comes back. */
export enum CARD_TRANSACTION_DIRECTION_ENUM {
  CREDIT = 'CREDIT',
  DEBIT = 'DEBIT',
}

export enum CARD_TRANSACTION_TYPES_ENUM {
  PURCHASE = 'PURCHASE',
  ATM_WITHDRAWAL = 'ATM_WITHDRAWAL',
  REFUND = 'REFUND',
}

/** The list in which a transaction is shown: what enters a vault leaves the wallet. */
export enum TransactionListFlow {
  RECENT_TRANSFERS = 'RECENT_TRANSFERS',
  /** The Transfers tab, whose rows stand under their day. */
  TRANSFER_LIST = 'TRANSFER_LIST',
  CASHBACK_LIST = 'CASHBACK_LIST',
  VAULT_LIST = 'VAULT_LIST',
  TRADING_LIST = 'TRADING_LIST',
}

export interface TransactionStep {
  /** The server's name of it. */
  step?: string
  /** "COMPLETED" once the step is done. */
  status?: string
  date?: string
}

/** An asset as a transaction names it; a trade's can wrap another record. */
export type TransactionAsset = Partial<AvailableAsset> & { asset?: Partial<AvailableAsset> }

/** The wallet of one party of a transfer between users. */
export interface MagicPocket {
  address?: string
  asset?: { logoUrl?: string }
}

/** Where the customer must send the crypto of an order. */
export interface DepositDetails {
  walletAddress?: string
  /** The same address in words. */
  addressAlias?: string
  /** Address of a picture. */
  qrCode?: string
}

export interface TransactionCashback {
  /** "0" when none was given. */
  amountGiven?: string
  /** What it would have been without the monthly limit. */
  amountDeserved?: string
  fiatAsset?: { symbol?: string }
}

/**
 * The backend's record of one movement of money, whatever its kind. Any field may be missing. Amounts, rates and
 * fees are decimal text. What the general amounts hold depends on the type:
 *
 * | Type                        | main                         | secondary                        |
 * | --------------------------- | ---------------------------- | -------------------------------- |
 * | `BANK_ON_RAMP`              | crypto bought                | fiat paid                        |
 * | `BANK_OFF_RAMP`             | crypto sold                  | fiat received                    |
 * | `MAGIC_WALLET_P2P`          | amount in the equivalent     |                                  |
 * | `MAGIC_WALLET_DEPOSIT`      | crypto received              |                                  |
 * | `MAGIC_WALLET_WITHDRAW`     | token sent                   |                                  |
 * | `MAGIC_WALLET_CARD_PAYMENT` | taken from the wallet        | charged, in the merchant's money |
 * | `MAGIC_BANK_ON_RAMP`        | token credited               |                                  |
 * | `MAGIC_BRIDGING`            | token sent                   | token credited                   |
 * | `MAGIC_YIELD_DEPOSIT`       | token paid in                | amount in the vault              |
 * | `MAGIC_YIELD_WITHDRAWAL`    | amount from the vault        | token credited                   |
 * | `MAGIC_WALLET_CASHBACK`     | amount from the cashback     | token credited                   |
 * | `MAGIC_EXCHANGE`            | received                     | paid                             |
 * | `MAGIC_TRADE`               | received                     | paid                             |
 */
export interface TransactionGroup {
  id?: string
  transactionGroupType?: TransactionType
  status?: `${TransactionGroupStatus}`
  transactionStepsStatus?: TransactionStepsStatus
  createdAt?: string
  /** Of a reverted card payment: when the money came back. */
  updatedAt?: string
  /** In their order. */
  transactionSteps?: TransactionStep[]
  /** Why it was declined, blocked or reverted. */
  statusReason?: string
  /** What helps after a declined card payment. */
  statusReasonAction?: 'ADD_MONEY' | 'ACTIVATE_CARD' | 'ACCOUNT_LIMITS'
  onchainTransactionHash?: string
  reversalOnchainTransactionHash?: string

  mainAmount?: string
  mainAmountAsset?: TransactionAsset
  secondaryAmount?: string
  secondaryAmountAsset?: TransactionAsset
  /** In whose unit the operation is headlined: mostly the currency of the account concerned. */
  digitalAssetEquivalent?: TransactionAsset
  /** The same for the paid and the received side of an exchange or a trade. */
  fromDigitalAssetEquivalent?: TransactionAsset
  toDigitalAssetEquivalent?: TransactionAsset
  /** One unit of the base asset is worth `rate` units of the quote asset. */
  baseAsset?: TransactionAsset
  quoteAsset?: TransactionAsset
  rate?: string
  processingFee?: string
  networkFee?: string
  networkFeeAsset?: TransactionAsset

  /** Of a bank order: buy or sell. */
  initTransactionType?: TransactionType | 'CARD_OFF_RAMP'
  amountPaid?: string
  paidAsset?: TransactionAsset
  amountBought?: string
  destinationAsset?: TransactionAsset
  /** The sender's account. */
  iban?: string
  senderFullName?: string
  destinationBankAccount?: { fullName?: string; iban?: string }
  depositDetails?: DepositDetails

  /** The linked wallet that pays, or receives, an order. */
  sourceWallet?: Partial<ExternalCryptoWallet>
  destinationWallet?: Partial<ExternalCryptoWallet>
  /** A wallet outside the app. */
  sourceCryptoWallet?: Partial<ExternalCryptoWallet>
  destinationCryptoWallet?: Partial<ExternalCryptoWallet>

  /** Always there on transfers between users and on card payments, each with its own two values. */
  direction?: `${TransactionDirection}` | `${CARD_TRANSACTION_DIRECTION_ENUM}`
  sourceMagicPocket?: MagicPocket
  destinationMagicPocket?: MagicPocket
  note?: string

  cardId?: string
  cardTransactionType?: `${CARD_TRANSACTION_TYPES_ENUM}`
  /** Of a cash withdrawal: the machine's. */
  merchantName?: string
  merchantLogoUrl?: string
  /** An address as free text. */
  merchantLocation?: string
  /** The code of the merchant's trade. */
  merchantMcc?: string
  isCashbackEligible?: boolean
  /** Missing until it is decided. */
  cashback?: TransactionCashback

  /** Of a vault. */
  provider?: string
  providerLogoUrl?: string

  /** Set by the app when a list opens the details, which then count as the list did. */
  flow?: `${TransactionListFlow}`
}

const AMOUNTS = [
  'mainAmount',
  'secondaryAmount',
  'amountPaid',
  'amountBought',
  'rate',
  'processingFee',
  'networkFee',
] as const

/**
 * The backend sends some amounts as numbers. From here on each is decimal text: every request that answers with a
 * transaction ends in this.
 */
export function withTextAmounts<Group extends TransactionGroup | null | undefined>(group: Group): Group {
  if (!group) return group
  const { cashback } = group
  return {
    ...withDecimalStrings(group, AMOUNTS),
    ...(cashback && { cashback: withDecimalStrings(cashback, ['amountGiven', 'amountDeserved']) }),
  }
}

/** The words for a transfer between users. */
export const TransactionDirectionMap = {
  INBOUND: {
    listItemTitlePrefix: 'From',
    titlePrefix: 'Receive',
    operator: '+',
    totalSummaryPostfix: 'received',
  },
  OUTBOUND: { listItemTitlePrefix: 'To', titlePrefix: 'Send', operator: '-', totalSummaryPostfix: 'sent' },
} as const

/** What a table has for the type of a transaction. A later version of the server may know types that the app does not. */
export const byType = <Value>(
  table: Record<TransactionTypeWithPage, Value>,
  { transactionGroupType: type }: TransactionGroup,
): Value | undefined =>
  type && Object.hasOwn(table, type) ? table[type as TransactionTypeWithPage] : undefined

const ofOwnWallet: Record<TransactionTypeWithPage, boolean> = {
  BANK_ON_RAMP: false,
  BANK_OFF_RAMP: false,
  MAGIC_BANK_ON_RAMP: true,
  MAGIC_BRIDGING: true,
  MAGIC_WALLET_DEPOSIT: true,
  MAGIC_WALLET_WITHDRAW: true,
  MAGIC_WALLET_P2P: true,
  MAGIC_WALLET_CARD_PAYMENT: true,
  MAGIC_WALLET_CASHBACK: false,
  MAGIC_YIELD_DEPOSIT: true,
  MAGIC_YIELD_WITHDRAWAL: true,
  MAGIC_EXCHANGE: true,
  MAGIC_TRADE: true,
}

/** Whether the app's own wallet is concerned. A payout of cashback does not count. */
export const isMagicWalletTransaction = (group: TransactionGroup = {}) => !!byType(ofOwnWallet, group)

export const showValueInFiatCurrency = (asset?: TransactionAsset) => asset?.assetType === 'ASSET_TYPE_FIAT'
