import type { AvailableAsset } from '@/features/wallet/walletModel'

export enum TRANSACTION_TYPES_ENUM {
  BANK_ON_RAMP = 'BANK_ON_RAMP',
  BANK_OFF_RAMP = 'BANK_OFF_RAMP',
  CARD_ON_RAMP = 'CARD_ON_RAMP',
  MAGIC_WALLET_P2P = 'MAGIC_WALLET_P2P',
  MAGIC_WALLET_DEPOSIT = 'MAGIC_WALLET_DEPOSIT',
  MAGIC_WALLET_WITHDRAW = 'MAGIC_WALLET_WITHDRAW',
  MAGIC_WALLET_CARD_PAYMENT = 'MAGIC_WALLET_CARD_PAYMENT',
  MAGIC_BANK_ON_RAMP = 'MAGIC_BANK_ON_RAMP',
  MAGIC_BRIDGING = 'MAGIC_BRIDGING',
  MAGIC_YIELD_DEPOSIT = 'MAGIC_YIELD_DEPOSIT',
  MAGIC_YIELD_WITHDRAWAL = 'MAGIC_YIELD_WITHDRAWAL',
  MAGIC_WALLET_CASHBACK = 'MAGIC_WALLET_CASHBACK',
  MAGIC_EXCHANGE = 'MAGIC_EXCHANGE',
  MAGIC_TRADE = 'MAGIC_TRADE',
}

export enum TransactionGroupStatus {
  COMPLETED = 'COMPLETED',
  PENDING = 'PENDING',
  CANCELLED = 'CANCELLED',
  REJECTED = 'REJECTED',
  EXPIRED = 'EXPIRED',
}

export interface TransactionStep {
  step?: string
  /** "COMPLETED" once the step is done. */
  status?: string
  date?: string
}

/**
 * The backend's record of one money operation, whatever its kind. Amounts are decimal text; which amount
 * stands where depends on the type.
 */
export interface TransactionGroup {
  id?: string
  transactionGroupType?: `${TRANSACTION_TYPES_ENUM}`
  status?: `${TransactionGroupStatus}`
  transactionStepsStatus?: string
  createdAt?: string
  updatedAt?: string
  transactionSteps?: TransactionStep[]
  mainAmount?: string
  mainAmountAsset?: Partial<AvailableAsset>
  secondaryAmount?: string
  secondaryAmountAsset?: Partial<AvailableAsset>
  digitalAssetEquivalent?: Partial<AvailableAsset>
  [typeSpecificField: string]: unknown
}
