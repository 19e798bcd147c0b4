import type { AvailableAsset, TokenBalance } from './walletModel'

interface AssetFields {
  id?: string
  chainId?: number
  symbol?: string
  logoUrl?: string
  chainName?: string
}

/** What any of the app's asset records may hold, a wrapped record included. */
interface AnyAsset extends AssetFields {
  assetId?: string
  chain_id?: number
  logo_url?: string
  asset?: Omit<AnyAsset, 'asset'> | null
}

/** A record of an asset or a balance: `TokenBalance`, `AvailableAsset`, or one that wraps another as `asset`. */
export type AssetRecord = Partial<TokenBalance> | Partial<AvailableAsset> | AnyAsset

export type MappedAsset<Asset = object> = Omit<Asset, keyof AssetFields | 'asset'> &
  AssetFields & { asset: AssetFields & Record<string, unknown> }

/** The same names for the same things, whatever record it was. All other fields stay as they are. */
export function mapAsset<Asset extends AssetRecord>(record?: Asset | null): MappedAsset<Asset> {
  const given = (record ?? {}) as AnyAsset
  const inner = given.asset ?? {}
  const fields: AssetFields = {
    // What a record wraps is the asset itself; the record may be a balance with an id of its own.
    id: inner.id || inner.assetId || given.assetId || given.id,
    chainId: given.chainId || given.chain_id || inner.chainId || inner.chain_id,
    symbol: given.symbol || inner.symbol,
    logoUrl: given.logoUrl || given.logo_url || inner.logoUrl || inner.logo_url,
    chainName: given.chainName || inner.chainName,
  }
  return { ...given, ...fields, asset: { ...inner, ...fields } } as unknown as MappedAsset<Asset>
}
