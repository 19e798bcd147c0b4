import type { AvailableAsset } from '@/features/customer/wallet/walletModel'
import type { VolatilityFlag } from '@/features/earn/estimateApi'

export type Decimal = string | number

export enum TRENDING_FLAGS {
  LOOSER = 'LOOSER',
  NEUTRAL = 'NEUTRAL',
  WINNER = 'WINNER',
}

/** An asset of the market. Any field that only describes it may be missing. */
export interface TradingAsset extends AvailableAsset {
  /** Of the shadow of its logo. */
  rgbColor?: string
  /** In percent, with a sign. */
  priceChangePercentage24h?: Decimal
  trendingFlag?: `${TRENDING_FLAGS}`
  isStablecoin?: boolean
  /** Can be given in a trade: what a purchase is paid with. */
  isTradeIn?: boolean
  /** Can be received from a trade. */
  isTradeOut?: boolean
  /** Two of these are exchanged, not traded. */
  isExchangeAsset?: boolean
  /** By market capitalisation. */
  rank?: number
  marketCap?: Decimal
  total24hVolume?: Decimal
  circulatingSupply?: Decimal
  maxSupply?: Decimal
  websiteUrl?: string
  whitepaperUrl?: string
  twitterUrl?: string
  /** Of the last price that the asset's page has read. */
  lastPrice?: Decimal
  timestamp?: number
  /** Marks the held ones in lists that mix them with others. */
  hasBalance?: boolean
}

/** The market. */
export interface TradingAssetList {
  assets: TradingAsset[]
  /** In front of every price and value. */
  quoteAssetSign?: string
}

/** What a trade would bring. */
export interface TradingQuote {
  amountIn: Decimal
  amountOut: Decimal
  /** Of one base asset, in quote assets. */
  rate?: Decimal
  /** In quote assets. */
  fees?: Decimal
  baseAssetId?: string
  quoteAssetId?: string
  /** The least that can be paid, in the asset paid with. */
  minFiatAmount?: Decimal
  volatilityFlag?: `${VolatilityFlag}`
  usdValueIn?: Decimal
  usdValueOut?: Decimal
  usdValueDiff?: Decimal
  isAmountOutEstimated?: boolean
}

/** A point of a price chart. */
export interface TradingPricePoint {
  value: number
  /** Milliseconds since the epoch. */
  timestamp: number
}

export interface TradingLastPrice {
  price: Decimal
  timestamp: number
  /** In how many seconds the backend wants to be asked again. */
  nextPolling?: number
}

export interface TradingMarketPrices {
  lastPricesPerAssetId?: Record<string, { price: Decimal }>
}

export enum TradingTimeframe {
  ONE_DAY = 'ONE_DAY',
  ONE_WEEK = 'ONE_WEEK',
  ONE_MONTH = 'ONE_MONTH',
  THREE_MONTHS = 'THREE_MONTHS',
  ONE_YEAR = 'ONE_YEAR',
  MAX = 'MAX',
}

/** The buttons under the chart, in their order. */
export const TradingTimeframeOptions = {
  '1D': TradingTimeframe.ONE_DAY,
  '1W': TradingTimeframe.ONE_WEEK,
  '1M': TradingTimeframe.ONE_MONTH,
  '3M': TradingTimeframe.THREE_MONTHS,
  '1Y': TradingTimeframe.ONE_YEAR,
  MAX: TradingTimeframe.MAX,
} as const

export type TradingTimeframeOption = keyof typeof TradingTimeframeOptions
