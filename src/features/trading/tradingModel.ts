import type { AvailableAsset } from '@/features/customer/wallet/walletModel'
import type { VolatilityFlag } from '@/features/earn/estimateApi'

export type Decimal = string | number

export enum TRENDING_FLAGS {
  LOOSER = 'LOOSER',
  NEUTRAL = 'NEUTRAL',
  WINNER = 'WINNER',
}

/** An asset of the market. Fields that only describe it may be missing. */
export interface TradingAsset extends AvailableAsset {
  /** Colour of the shadow around the logo. */
  rgbColor?: string
  /** In percent, with a sign. */
  priceChangePercentage24h?: Decimal
  trendingFlag?: `${TRENDING_FLAGS}`
  isStablecoin?: boolean
  /** The customer can pay with it in a trade. */
  isTradeIn?: boolean
  /** The customer can receive it in a trade. */
  isTradeOut?: boolean
  /** Two assets with this flag can't be traded for each other. */
  isExchangeAsset?: boolean
  /** Rank by market capitalisation. */
  rank?: number
  marketCap?: Decimal
  total24hVolume?: Decimal
  circulatingSupply?: Decimal
  maxSupply?: Decimal
  websiteUrl?: string
  whitepaperUrl?: string
  twitterUrl?: string
  /** The latest price that the app has loaded. The time is set only if the asset's page has loaded it. */
  lastPrice?: Decimal
  timestamp?: number
  /** Set by the app in some lists: the customer holds this asset. */
  hasBalance?: boolean
}

/** The assets of the market. */
export interface TradingAssetList {
  assets: TradingAsset[]
  /** The currency sign of all prices and values. */
  quoteAssetSign?: string
}

/** The server's price for a trade. */
export interface TradingQuote {
  amountIn: Decimal
  amountOut: Decimal
  /** The price of one base asset, in the quote asset. */
  rate?: Decimal
  /** In the quote asset. */
  fees?: Decimal
  baseAssetId?: string
  quoteAssetId?: string
  /** The minimum to pay, in the asset that the customer pays with. */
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
  /** Seconds until the backend wants the next request. */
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

/** The timeframe buttons under the chart, in this order. */
export const TradingTimeframeOptions = {
  '1D': TradingTimeframe.ONE_DAY,
  '1W': TradingTimeframe.ONE_WEEK,
  '1M': TradingTimeframe.ONE_MONTH,
  '3M': TradingTimeframe.THREE_MONTHS,
  '1Y': TradingTimeframe.ONE_YEAR,
  MAX: TradingTimeframe.MAX,
} as const

export type TradingTimeframeOption = keyof typeof TradingTimeframeOptions
