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
  const holdsText = (name?: string | null) => !!name?.toLowerCase().includes(text)
  const isMeant = (asset: TransactionAsset) => holdsText(asset.fullName) || holdsText(asset.symbol)

  /** Until the asset list has loaded, this searches in the asset data of the transaction itself. */
  const finder = (assets: readonly TransactionAsset[] | null, type: TransactionAsset['assetType']) => {
    const meant = assets && new Set(assets.filter(isMeant).map(({ id }) => id))
    return (asset?: TransactionAsset | null) =>
      !!asset && (meant ? meant.has(asset.id) : asset.assetType === type && isMeant(asset))
  }
  const isCryptoMeant = finder(cryptoAssets, 'ASSET_TYPE_CRYPTO')
  const isFiatMeant = finder(fiatAssets, 'ASSET_TYPE_FIAT')

  return groups.filter(
    ({ status, destinationAsset, paidAsset }) =>
      holdsText(status) || isCryptoMeant(destinationAsset) || isFiatMeant(paidAsset),
  )
}
