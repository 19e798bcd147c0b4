import type { CardSignerStatus } from '../cards/cardModel'

export enum ASSETS_TYPES_ENUM {
  ASSET_TYPE_FIAT = 'ASSET_TYPE_FIAT',
  ASSET_TYPE_CRYPTO = 'ASSET_TYPE_CRYPTO',
}

export enum QUOTE_PROVIDERS {
  COINBASE = 'COINBASE',
  RAMP = 'RAMP',
  /** The app's own quote. */
  ZORVI = 'ZORVI',
  MOONPAY = 'MOONPAY',
}

/** Chooses the list of assets that can be had in a direction. */
export enum RAMP_DIRECTION {
  ON_RAMP = 'ON_RAMP',
  OFF_RAMP = 'OFF_RAMP',
  BRIDGE_IN = 'BRIDGE_IN',
  BRIDGE_OUT = 'BRIDGE_OUT',
  MAGIC_EXCHANGE_IN = 'MAGIC_EXCHANGE_IN',
  MAGIC_EXCHANGE_OUT = 'MAGIC_EXCHANGE_OUT',
  MAGIC_WALLET_ON_RAMP = 'MAGIC_WALLET_ON_RAMP',
  MAGIC_WALLET = 'MAGIC_WALLET',
  MAGIC_TRADE = 'MAGIC_TRADE',
  MAGIC_HOME = 'MAGIC_HOME',
  MAGIC_YIELD_IN = 'MAGIC_YIELD_IN',
  MAGIC_YIELD_OUT = 'MAGIC_YIELD_OUT',
}

/** The backend's record of an asset; chain texts and address are empty for fiat. */
export interface AvailableAsset {
  id: string
  description: string
  isEvm: boolean
  assetStatus: string
  symbol: string
  fullName: string
  displayedSymbol: string
  displayedFullName: string
  /** A whole number as text. */
  decimals: string
  logoUrl: string
  assetType: `${ASSETS_TYPES_ENUM}`
  isNativeCrypto: boolean
  maxDecimals: number
  /** 0 for fiat. */
  chainId: number
  chainSymbol: string
  chainName: string
  chainLogoUrl: string
  address: string
}

/** Decimal text by the id of a quote asset. */
type QuoteValues = Record<string, string>

export interface TokenBalance {
  assetId: string
  symbol: string
  name: string
  is_native_crypto: boolean
  token_address: string
  chain_id: number
  balance: string
  quote_values: QuoteValues
  decimals: number
  logo_url: string
  /** Some responses have it in place of `logo_url`, which `withTextBalances` then fills. */
  logoUrl?: string
  /** Of its logo, as "#rrggbb". */
  rgbColor?: string
}

/** One currency account of the wallet, "EUR" or "USD". */
export interface MagicWalletAccount {
  accountName: string
  asset: AvailableAsset
  balance: string
  quoteValues: QuoteValues
  assetBalances: TokenBalance[]
  /** Shown on the home and counted there. */
  isHomePageEnabled: boolean
}

/** The whole wallet, as one choice beside its accounts. */
export interface AllBalances {
  name: 'All'
  symbol?: string
  /** In euros. */
  totalBalance?: string
  logoUrl: string
  accountName?: string
  balanceSymbol?: string
}

export interface MagicWalletBalances {
  magicWalletId: string
  /** The whole wallet's value in each quote asset. */
  totalBalances: QuoteValues
  quoteAssets: AvailableAsset[]
  accountBalances: MagicWalletAccount[]
}

export interface MagicWallet {
  id: string
  walletId: string
  address: string
  chainId: number
  /** "CONFIRMING" once the deployment was submitted, "ACTIVE" once the wallet can be used. */
  status: string
  qrCodeUrl?: string
  /** What can be sent to it directly. */
  supportedAssets?: (Partial<AvailableAsset> & { id: string })[]
}

/** The user's signer at the wallet service. */
export interface PortalSigner {
  clientSessionToken: string
  /** "CREATED" while no backup of the key share is stored with the backend. */
  status: string
}

export interface PortalBackupShare {
  cipherText: string
}

export interface WalletBackupPasswordStatus {
  passwordStoredInICloud?: boolean
  passwordStoredInGoogleCloud?: boolean
  passwordInEmailConfirmed?: boolean
}

/** The answer of every build request: what the device signs. */
export interface UserOperationGroup {
  userOperationGroupId: string
  hashesToSign: string[]
}

export interface SignedUserOperations {
  userOperationGroupId: string
  /** The hash as it was received to its signature. */
  signatures: Record<string, string>
}

export interface CardSignerEnableHash {
  enableHash: string
}

export interface CardSignerState {
  status?: `${CardSignerStatus}`
}
