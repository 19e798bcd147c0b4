import type { TransactionAsset, TransactionGroup } from '@/features/customer/transactions/transactionModel'

/** The assets that customers can buy, and those that they can pay with. Null until the list has loaded. */
export interface AssetLists {
  cryptoAssets: readonly TransactionAsset[] | null
  fiatAssets: readonly TransactionAsset[] | null
}

/** Finds transactions by their status, by the crypto asset received or by the fiat currency paid. */
export function searchTransactions(
  groups: readonly TransactionGroup[],
  searchText: string,
  { cryptoAssets, fiatAssets }: AssetLists,
): TransactionGroup[] {
  const text = searchText.trim().toLowerCase()
  const includesText = (name?: string | null) => !!name?.toLowerCase().includes(text)
  const matches = (asset: TransactionAsset) => includesText(asset.fullName) || includesText(asset.symbol)

  /** Until the asset list has loaded, this searches in the asset data of the transaction itself. */
  const matcherOf = (assets: readonly TransactionAsset[] | null, type: TransactionAsset['assetType']) => {
    const matchingIds = assets && new Set(assets.filter(matches).map(({ id }) => id))
    return (asset?: TransactionAsset | null) =>
      !!asset && (matchingIds ? matchingIds.has(asset.id) : asset.assetType === type && matches(asset))
  }
  const matchesCrypto = matcherOf(cryptoAssets, 'ASSET_TYPE_CRYPTO')
  const matchesFiat = matcherOf(fiatAssets, 'ASSET_TYPE_FIAT')

  return groups.filter(
    ({ status, destinationAsset, paidAsset }) =>
      includesText(status) || matchesCrypto(destinationAsset) || matchesFiat(paidAsset),
  )
}
