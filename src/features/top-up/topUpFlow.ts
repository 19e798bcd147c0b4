import type { AvailableAsset } from '@/features/customer/wallet/walletModel'

/** Marks a top-up of the app's own wallet. Any other order is a purchase for a linked wallet. */
export const TOP_UP_FLOW = 'MAGIC_WALLET_TOPUP'

/** The asset to buy: a token from the wallet's balances, or an asset from the catalogue. */
export interface BoughtAsset extends Partial<
  Pick<AvailableAsset, 'id' | 'symbol' | 'chainName' | 'chainSymbol'>
> {
  assetId?: string
  chainInfo?: { symbol: string }
}

export interface BankOrderAssets {
  crypto?: BoughtAsset
  /** The currency that the customer pays with. */
  fiat?: Partial<AvailableAsset>
}
