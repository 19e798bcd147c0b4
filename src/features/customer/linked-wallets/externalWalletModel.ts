import type { AvailableAsset, TokenBalance } from '../wallet/walletModel'
import type { UserCryptoWalletRelationStatus, UserCryptoWalletRelationType } from '../people/recipientModel'

/** A wallet of another app that the user has linked. */
export interface ExternalCryptoWallet {
  id: string
  userId: string
  address: string
  /** How it was linked: the wallet app's name, "Phantom Wallet", or "UNKNOWN". */
  walletName: string
  walletTypeLogoUrl?: string
  chainId: string | number
  chainType: string
  verified: boolean
  isPrimary: boolean
  createdAt: string
  updatedAt: string
}

/** Some apps write an address with other capitals than the backend. */
export const isSameAddress = (one?: string, other?: string) =>
  !!one && one.toLowerCase() === other?.toLowerCase()

/** A wallet app as the WalletConnect explorer lists it. */
export interface WalletListing {
  id: string
  name: string
  image_id?: string
  /** How the app is opened: by a scheme of its own, or by its page. Either may be empty. */
  mobile?: { native?: string | null; universal?: string | null }
  /** Its pages in the stores. */
  app?: { ios?: string | null; android?: string | null }
  /** Added by the app's own look at the phone. */
  isInstalled?: boolean
  [explorerField: string]: unknown
}

/** What one wallet holds. */
export interface AccountBalances {
  /** As the wallet's record has it, letter for letter. */
  wallet_address?: string
  balances: TokenBalance[]
  total: number
  /** Decimal text by the id of a quote asset. */
  totalQuoteValues?: Record<string, string>
  quoteAssets?: AvailableAsset[]
}

/** A linked wallet with what it holds. */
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
  /** Money went there before. */
  sendAgain: boolean
}
