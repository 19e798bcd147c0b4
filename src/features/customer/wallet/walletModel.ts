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

/** Selects one of the backend's lists of assets: each flow offers other assets. */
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

/** The backend's record of an asset. The names of the chain and the address are empty for fiat. */
export interface AvailableAsset {
  id: string
  description: string
  isEvm: boolean
  assetStatus: string
  symbol: string
  fullName: string
  displayedSymbol: string
  displayedFullName: string
  /** An integer as a string. */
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

/** Maps the id of a quote asset to a decimal string. */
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
  /** Some responses contain this instead of `logo_url`. `withTextBalances` then copies it to `logo_url`. */
  logoUrl?: string
  /** The colour of the logo, as "#rrggbb". */
  rgbColor?: string
}

/** One currency account of the wallet, "EUR" or "USD". */
export interface MagicWalletAccount {
  accountName: string
  asset: AvailableAsset
  balance: string
  quoteValues: QuoteValues
  assetBalances: TokenBalance[]
  /** Whether the home shows this account. */
  isHomePageEnabled: boolean
}

/** The balance of the whole wallet. The customer can select it instead of one account. */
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
  /** The value of the whole wallet in each quote asset. Missing when a response held no balances at all. */
  totalBalances?: QuoteValues
  quoteAssets: AvailableAsset[]
  accountBalances: MagicWalletAccount[]
}

export interface MagicWallet {
  id: string
  walletId: string
  address: string
  chainId: number
  /** "CONFIRMING" after the deployment was submitted, "ACTIVE" as soon as the wallet can be used. */
  status: string
  qrCodeUrl?: string
  /** The tokens that can be sent directly to this wallet. */
  supportedAssets?: (Partial<AvailableAsset> & { id: string })[]
}

/** The user's signer at the wallet service. */
export interface PortalSigner {
  clientSessionToken: string
  /** "CREATED" until the backend has a backup of the key share. */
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

/** The response to every build request. The device signs its hashes. */
export interface UserOperationGroup {
  userOperationGroupId: string
  hashesToSign: string[]
}

export interface SignedUserOperations {
  userOperationGroupId: string
  /** Maps each hash, exactly as received, to its signature. */
  signatures: Record<string, string>
}

export interface CardSignerEnableHash {
  enableHash: string
}

export interface CardSignerState {
  status?: `${CardSignerStatus}`
}
