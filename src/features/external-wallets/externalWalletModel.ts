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

/** A wallet app as the WalletConnect explorer lists it. */
export interface WalletListing {
  id: string
  name: string
  image_id?: string
  [explorerField: string]: unknown
}
