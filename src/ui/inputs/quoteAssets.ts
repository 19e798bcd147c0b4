/** The side of a quote screen that a card edits. The source asset's amount is `base`, the other one is `quote`. */
export type QuoteSide = 'sourceAsset' | 'destinationAsset'

/** Amounts as decimal strings. An empty field has an empty string. */
export interface SelectedAmount {
  base: string
  quote: string
}

/** The fields of an asset that the amount card reads. Assets come from several endpoints, with different fields. */
export interface QuoteAsset {
  symbol?: string | null
  displayedSymbol?: string | null
  fullName?: string | null
  displayedFullName?: string | null
  assetId?: string | null
  logoUrl?: string | null
  logo_url?: string | null
  /** Colour of the logo's shadow, "#rrggbb". */
  rgbColor?: string | null
  /** The asset itself, where the record is a wallet balance or a trading asset. */
  asset?: { symbol?: string | null; displayedSymbol?: string | null } | null
}

export interface SelectedAssets<Asset extends QuoteAsset = QuoteAsset> {
  sourceAsset?: Asset | null
  destinationAsset?: Asset | null
}

export const amountKeyOf = (type: QuoteSide) => (type === 'destinationAsset' ? 'quote' : 'base')

export const getTradingAssetSymbol = (asset?: QuoteAsset | null) =>
  asset?.displayedSymbol || asset?.symbol || asset?.asset?.symbol || asset?.asset?.displayedSymbol || ''

export const getTradingAssetFullName = (asset?: QuoteAsset | null) =>
  asset?.displayedFullName || asset?.fullName || undefined
