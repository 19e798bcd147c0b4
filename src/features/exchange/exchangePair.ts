import type { TokenBalance } from '@/features/wallet/walletModel'
import type { AvailableChain } from '@/services/user/chainApi'
import { isSum } from '@/ui/inputs/amountEntry'
import type { QuoteSide, SelectedAssets } from '@/ui/inputs/quoteAssets'
import { findBiggestAsset, optionOf, type WalletAssetOption } from './walletAssetOption'

export type ExchangePair = SelectedAssets<WalletAssetOption>

export const assetIdOf = (option?: WalletAssetOption | null) => option?.asset.assetId

interface Market {
  /** What can be paid with. */
  sources: readonly TokenBalance[]
  usdc?: TokenBalance
  chains: readonly AvailableChain[]
}

/** Where both sides would hold one token, the two just change places. */
const swapped = ({ sourceAsset, destinationAsset }: ExchangePair, wanted: ExchangePair): ExchangePair =>
  assetIdOf(wanted.sourceAsset) === assetIdOf(wanted.destinationAsset)
    ? { sourceAsset: destinationAsset, destinationAsset: sourceAsset }
    : wanted

/** Nobody is paid out in USDT: it becomes USDC. */
const asDestination = (option: WalletAssetOption | null | undefined, { usdc, chains }: Market) =>
  option?.symbol === 'USDT' && usdc ? optionOf(usdc, chains) : option

/** The pair turned round by the arrow. Without USDC another dollar is paid with. */
export function turned(pair: ExchangePair, market: Market): ExchangePair {
  const { sources, usdc, chains } = market
  const { sourceAsset, destinationAsset } = pair
  const lacksUsdc = destinationAsset?.symbol === 'USDC' && !!usdc && !isSum(usdc.balance)
  const other = lacksUsdc
    ? findBiggestAsset({ assets: sources, accountCurrencyReference: 'USD', chainsList: chains })
    : undefined
  return swapped(pair, {
    sourceAsset: other ?? destinationAsset,
    destinationAsset: asDestination(sourceAsset, market),
  })
}

/** The pair after a pick. Who picks the token of the other side turns the pair round. */
export function picked(
  pair: ExchangePair,
  side: QuoteSide,
  option: WalletAssetOption,
  market: Market,
): { pair: ExchangePair; isSwap: boolean } {
  const { sourceAsset, destinationAsset } = pair
  const isOther = assetIdOf(side === 'sourceAsset' ? destinationAsset : sourceAsset) === assetIdOf(option)
  if (!isOther) return { pair: { ...pair, [side]: option }, isSwap: false }
  const wanted =
    side === 'sourceAsset'
      ? { sourceAsset: option, destinationAsset: asDestination(sourceAsset, market) }
      : { sourceAsset: destinationAsset, destinationAsset: option }
  return { pair: swapped(pair, wanted), isSwap: true }
}
