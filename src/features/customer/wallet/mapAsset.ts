import type { AvailableAsset, TokenBalance } from './walletModel'

interface AssetFields {
  id?: string
  chainId?: number
  symbol?: string
  logoUrl?: string
  chainName?: string
}

/** All fields that the app's different records of an asset use, also inside of a wrapped record. */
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

/** Gives every kind of asset record the same field names, so that callers read one format. Other fields stay. */
export function mapAsset<Asset extends AssetRecord>(record?: Asset | null): MappedAsset<Asset> {
  const given = (record ?? {}) as AnyAsset
  const inner = given.asset ?? {}
  const fields: AssetFields = {
    // A wrapped record is the asset itself. The record around it can be a balance, which has another id.
    id: inner.id || inner.assetId || given.assetId || given.id,
    chainId: given.chainId || given.chain_id || inner.chainId || inner.chain_id,
    symbol: given.symbol || inner.symbol,
    logoUrl: given.logoUrl || given.logo_url || inner.logoUrl || inner.logo_url,
    chainName: given.chainName || inner.chainName,
  }
  return { ...given, ...fields, asset: { ...inner, ...fields } } as unknown as MappedAsset<Asset>
}
