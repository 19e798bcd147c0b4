/** The side of a quote screen that a card edits: the source asset's amount is `base`, the other's `quote`. */
export type QuoteSide = 'sourceAsset' | 'destinationAsset'

/** Amounts as plain decimal text, empty when the field is empty. */
export interface SelectedAmount {
  base: string
  quote: string
}

/** What the amount card reads of an asset record, whichever catalogue it comes from. */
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
  /** The record that a wallet balance or a trading asset wraps. */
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
