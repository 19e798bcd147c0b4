import type { TokenBalance } from '@/features/customer/wallet/walletModel'
import type { WalletAssetOption } from '@/features/customer/wallet/walletTokens'
import type { AvailableChain } from '@/services/user/chainApi'
import type { QuoteAsset, QuoteSide, SelectedAssets } from '@/ui/inputs/quoteAssets'
import { findBiggestAsset } from './findBiggestAsset'

export type ExchangePair = SelectedAssets<WalletAssetOption>

/** One side of an exchange or of a trade. */
interface PairSide extends QuoteAsset {
  asset: { id?: string; symbol?: string | null }
}

export const assetIdOf = (option?: PairSide | null) => option?.asset.id

/** If both sides would get the same asset, swaps the two sides instead. */
const swapIfSame = <Option extends PairSide>(
  { sourceAsset, destinationAsset }: SelectedAssets<Option>,
  wanted: SelectedAssets<Option>,
): SelectedAssets<Option> =>
  assetIdOf(wanted.sourceAsset) === assetIdOf(wanted.destinationAsset)
    ? { sourceAsset: destinationAsset, destinationAsset: sourceAsset }
    : wanted

/**
 * The receiving side after a swap, with USDC in place of USDT. `swapIfSame` undoes this if the customer pays with USDC.
 */
const asDestination = <Option extends PairSide>(option: Option | null | undefined, usdc?: Option) =>
  option?.symbol === 'USDT' && usdc ? usdc : option

interface Market {
  /** The tokens that the customer can pay with. */
  sources: readonly TokenBalance[]
  /** With the balance that the wallet holds. */
  usdc?: WalletAssetOption
  chains: readonly AvailableChain[]
}

/**
 * The pair after a tap on the arrow, which swaps the sides. If the customer has no USDC to pay with, another dollar
 * stablecoin takes its place.
 */
export function swapSides(pair: ExchangePair, { sources, usdc, chains }: Market): ExchangePair {
  const { sourceAsset, destinationAsset } = pair
  const lacksUsdc = destinationAsset?.symbol === 'USDC' && usdc?.balance === '0'
  const other = lacksUsdc
    ? findBiggestAsset({ assets: sources, accountCurrencyReference: 'USD', chainsList: chains })
    : undefined
  return swapIfSame(pair, {
    sourceAsset: other ?? destinationAsset,
    destinationAsset: asDestination(sourceAsset, usdc),
  })
}

/** The pair after the customer has chosen a token. Choosing the token of the other side swaps the sides. */
export function picked<Option extends PairSide>(
  pair: SelectedAssets<Option>,
  side: QuoteSide,
  option: Option,
  usdc?: Option,
): { pair: SelectedAssets<Option>; isSwap: boolean } {
  const { sourceAsset, destinationAsset } = pair
  const isOther = assetIdOf(side === 'sourceAsset' ? destinationAsset : sourceAsset) === assetIdOf(option)
  if (!isOther) return { pair: { ...pair, [side]: option }, isSwap: false }
  const wanted =
    side === 'sourceAsset'
      ? { sourceAsset: option, destinationAsset: asDestination(sourceAsset, usdc) }
      : { sourceAsset: destinationAsset, destinationAsset: option }
  return { pair: swapIfSame(pair, wanted), isSwap: true }
}

/**
 * The tokens that the customer can receive for a token. If the token is all that its account holds, it is left out: the
 * account's row in the list would otherwise stand for that same token. Now the row stands for the account's main token,
 * so that a customer who only has USDA can get USDC for it.
 */
export function receivable(
  destinations: readonly TokenBalance[],
  source?: PairSide | null,
  account: readonly TokenBalance[] = [],
) {
  const others = destinations.filter(({ assetId }) => assetId !== assetIdOf(source))
  const isChoice = others.some(
    ({ assetId, balance }) => balance !== '0' && account.some(token => token.assetId === assetId),
  )
  return isChoice ? destinations : others
}
