import type { AvailableAsset, TokenBalance } from '../wallet/walletModel'
import type { UserCryptoWalletRelationStatus, UserCryptoWalletRelationType } from '../people/recipientModel'

/** A wallet of another app that the user has linked. */
export interface ExternalCryptoWallet {
  id: string
  userId: string
  address: string
  /** The app that the wallet was linked with: its name, "Phantom Wallet", or "UNKNOWN". */
  walletName: string
  walletTypeLogoUrl?: string
  chainId: string | number
  chainType: string
  verified: boolean
  isPrimary: boolean
  createdAt: string
  updatedAt: string
}

/** Ignores upper and lower case, because some wallet apps write addresses differently than the backend. */
export const isSameAddress = (one?: string, other?: string) =>
  !!one && one.toLowerCase() === other?.toLowerCase()

/** A wallet app as the WalletConnect explorer lists it. */
export interface WalletListing {
  id: string
  name: string
  image_id?: string
  /** The app opens by its own URL scheme (`native`) or by a web link (`universal`). Either can be empty. */
  mobile?: { native?: string | null; universal?: string | null }
  /** Its pages in the app stores. */
  app?: { ios?: string | null; android?: string | null }
  /** Not from the explorer: this app checks whether the wallet app is installed on the phone. */
  isInstalled?: boolean
  [explorerField: string]: unknown
}

/** The balances of one linked wallet. */
export interface AccountBalances {
  /** Written exactly as in the record of the wallet. */
  wallet_address?: string
  balances: TokenBalance[]
  total: number
  /** Maps the id of a quote asset to a decimal string. */
  totalQuoteValues?: Record<string, string>
  quoteAssets?: AvailableAsset[]
}

/** A linked wallet and its balances. */
export interface EnrichedWallet extends ExternalCryptoWallet {
  /** In euros. */
  walletBalance?: string
  quote_asset_symbol?: string
  balances?: TokenBalance[]
}

/** A wallet that the customer has saved as a recipient. */
export interface UserCryptoWallet {
  id: string
  userId: string
  externalCryptoWallet: { id: string; address: string; createdAt: string }
  label: string
  relation: `${UserCryptoWalletRelationType}`
  walletProviderName: string
  iconUrl?: string | null
  userIconUrl?: string | null
  status: `${UserCryptoWalletRelationStatus}`
  ownershipVerified: boolean
  createdAt: string
  updatedAt: string
  /** The customer has sent money to this wallet before. */
  sendAgain: boolean
}
