import { findAssets, selectedFirst } from '@/features/buy/assetChoice'
import type { EnrichedWallet } from '@/features/customer/linked-wallets/externalWalletModel'
import type { AvailableAsset, TokenBalance } from '@/features/customer/wallet/walletModel'
import { rowOf } from '../soldCoins'

export interface AssetEntry {
  type: 'asset'
  id: string
  asset: AvailableAsset
  /** The wallet's balance of the coin. Undefined if no wallet holds the coin. */
  held?: TokenBalance
  /** The wallet that holds the coin, if it is not the selected one. */
  wallet?: EnrichedWallet
  isFirst: boolean
  isLast: boolean
}

export type ListEntry =
  | AssetEntry
  | { type: 'title' | 'nothing'; id: string; text: string }
  | { type: 'wallet'; id: string; wallet: EnrichedWallet }

interface Choice {
  list: readonly AvailableAsset[]
  selected?: AvailableAsset | null
  searchText: string
  /** All linked wallets. Empty until they have loaded. */
  wallets: readonly EnrichedWallet[]
  selectedAddress?: string
}

const OTHER_WALLETS = 'Available on other connected wallets'
const NOBODY_HOLDS = 'Supported, but no balance on your connected wallets 🥲'
const NOTHING_HELD = 'Your selected wallet has no supported token with balance'

/** The coins that can be sold, grouped by who holds them: the selected wallet, the other wallets, or none. */
export function assetRows({ list, selected, searchText, wallets, selectedAddress }: Choice): ListEntry[] {
  const shown = findAssets(selectedFirst(list, selected), searchText)
  const own = wallets.find(({ address }) => address === selectedAddress)
  const heldSymbols = new Set(wallets.flatMap(({ balances = [] }) => balances.map(({ symbol }) => symbol)))

  const entriesOf = (assets: readonly AvailableAsset[], holder?: EnrichedWallet): AssetEntry[] =>
    assets.map((asset, index) => ({
      type: 'asset',
      id: `${holder?.address} ${asset.id}`,
      asset,
      held: rowOf(holder?.balances, asset),
      wallet: holder === own ? undefined : holder,
      isFirst: index === 0,
      isLast: index === assets.length - 1,
    }))

  const ofOwn = entriesOf(
    shown.filter(asset => rowOf(own?.balances, asset)),
    own,
  )
  const ofOthers = wallets
    .filter(wallet => wallet !== own)
    .flatMap((wallet): ListEntry[] => {
      const assets = shown.filter(asset => rowOf(wallet.balances, asset)?.balance)
      if (assets.length === 0) return []
      return [{ type: 'wallet', id: wallet.address, wallet }, ...entriesOf(assets, wallet)]
    })
  const ofNobody = entriesOf(
    shown.filter(
      ({ id, symbol }, index) =>
        !heldSymbols.has(symbol) && shown.findIndex(asset => asset.id === id) === index,
    ),
  )

  // A balance that has not loaded is unknown, not zero. Until all have loaded, the coins show without these texts.
  const isOwnLoaded = !!own?.balances
  const areAllLoaded = isOwnLoaded && wallets.every(({ balances }) => balances)
  return [
    ...ofOwn,
    ...(isOwnLoaded && ofOwn.length === 0
      ? [{ type: 'nothing', id: 'nothing', text: NOTHING_HELD } as const]
      : []),
    ...(ofOthers.length > 0 ? [{ type: 'title', id: 'others', text: OTHER_WALLETS } as const] : []),
    ...ofOthers,
    ...(areAllLoaded && ofNobody.length > 0
      ? [{ type: 'title', id: 'nobody', text: NOBODY_HOLDS } as const]
      : []),
    ...ofNobody,
  ]
}
