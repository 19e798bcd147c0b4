import type { TokenBalance } from '@/features/customer/wallet/walletModel'
import type { WalletAssetOption } from '@/features/customer/wallet/walletTokens'
import type { AvailableChain } from '@/services/user/chainApi'
import type { QuoteAsset, QuoteSide, SelectedAssets } from '@/ui/inputs/quoteAssets'
import { findBiggestStablecoin } from './biggestStablecoin'

export type ExchangePair = SelectedAssets<WalletAssetOption>

/** One side of an exchange or of a trade. */
interface PairSide extends QuoteAsset {
  asset: { id?: string; symbol?: string | null }
}

export const assetIdOf = (option?: PairSide | null) => option?.asset.id

/** Where both sides would hold one asset, the two just change places. */
const swapped = <Option extends PairSide>(
  { sourceAsset, destinationAsset }: SelectedAssets<Option>,
  wanted: SelectedAssets<Option>,
): SelectedAssets<Option> =>
  assetIdOf(wanted.sourceAsset) === assetIdOf(wanted.destinationAsset)
    ? { sourceAsset: destinationAsset, destinationAsset: sourceAsset }
    : wanted

/** Nobody is paid out in USDT: it becomes USDC. */
const asDestination = <Option extends PairSide>(option: Option | null | undefined, usdc?: Option) =>
  option?.symbol === 'USDT' && usdc ? usdc : option

interface Market {
  /** What can be paid with. */
  sources: readonly TokenBalance[]
  /** As the wallet holds it. */
  usdc?: WalletAssetOption
  chains: readonly AvailableChain[]
}

/** The pair turned round by the arrow. Without USDC another dollar is paid with. */
export function turned(pair: ExchangePair, { sources, usdc, chains }: Market): ExchangePair {
  const { sourceAsset, destinationAsset } = pair
  const lacksUsdc = destinationAsset?.symbol === 'USDC' && usdc?.balance === '0'
  const other = lacksUsdc ? findBiggestStablecoin('USD', sources, chains) : undefined
  return swapped(pair, {
    sourceAsset: other ?? destinationAsset,
    destinationAsset: asDestination(sourceAsset, usdc),
  })
}

/** The pair after a pick. Who picks the asset of the other side turns the pair round. */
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
  return { pair: swapped(pair, wanted), isSwap: true }
}

/**
 * What can be got for a token. Where it is all that its account holds, the account's row in a list would stand for the
 * token itself. Left out, it makes place for the main one: who has nothing but USDA gets USDC for it.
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
