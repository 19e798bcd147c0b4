import { mapAsset } from '@/features/customer/wallet/mapAsset'
import type { MagicWalletBalances } from '@/features/customer/wallet/walletModel'
import { balanceOf, type WalletAssetOption } from '@/features/customer/wallet/walletTokens'
import { isStablecoin } from '@/ui/format/currencies'
import { getTradingAssetSymbol, type QuoteAsset, type SelectedAssets } from '@/ui/inputs/quoteAssets'
import type { TradingAsset } from '../tradingModel'
import type { TradingPositions } from '../tradingStore'

/** One side of an order: a token of the wallet or an asset of the market, with the same field names for both. */
export interface OrderAsset extends QuoteAsset {
  id: string
  isExchangeAsset?: boolean
  asset: { id: string; symbol?: string }
}

export type OrderPair = SelectedAssets<OrderAsset>

export const orderAssetOf = (record: WalletAssetOption | TradingAsset) => mapAsset(record) as OrderAsset

export const isMoney = (asset?: QuoteAsset | null) => isStablecoin(getTradingAssetSymbol(asset))

/**
 * The customer's balance of an asset, from the latest responses. Stablecoins are in the wallet, all other assets are
 * trading positions. Undefined until that response has arrived.
 */
export function currentBalanceOf(
  asset: OrderAsset | null | undefined,
  balances: MagicWalletBalances | undefined,
  positions: TradingPositions | null,
) {
  if (!asset) return undefined
  if (isMoney(asset)) return balances && balanceOf(balances, asset.id)
  return positions ? positions.positions?.[asset.id]?.balance || '0' : undefined
}
