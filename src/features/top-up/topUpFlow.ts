import type { AvailableAsset } from '@/features/customer/wallet/walletModel'

/** Marks a top-up of the app's own wallet; anything else is a purchase for a linked one. */
export const TOP_UP_FLOW = 'MAGIC_WALLET_TOPUP'

/** What is bought: a token of the wallet's balances, or an asset of the catalogue. */
export interface BoughtAsset extends Partial<
  Pick<AvailableAsset, 'id' | 'symbol' | 'chainName' | 'chainSymbol'>
> {
  assetId?: string
  chainInfo?: { symbol: string }
}

export interface BankOrderAssets {
  crypto?: BoughtAsset
  /** What is paid with. */
  fiat?: Partial<AvailableAsset>
}
