/*
 * Holds the catalogue of coins that can be traded and works out their market data and past prices.
 * A fixed list gives each coin's supply and description, and the current price comes from the
 * offers and the market. Past prices are that current price scaled by a wave that depends on the
 * coin's symbol and the time, so no history is stored. The coins and the dollars are joined into
 * one list, which also serves to look up a single asset.
 */
import type { AvailableAsset } from '@/features/customer/wallet/walletModel'
import type { TradingAsset } from '@/features/trading/tradingModel'
import { DAY, MINUTE } from '@/services/time'
import { notFound } from '../core/responses'
import { decimalOf, unitsOf } from '../core/decimals'
import { ETHER, EURA, TOKENS, USD } from './assets'
import { BTC, coin, marketValues } from './market'
import { unitPrice } from './offers'

/**
 * `id` fills the last two characters of an otherwise fixed id. It has to be unique, because assets
 * are looked up by id and the first match wins.
 */
const onArbitrum = (id: string, symbol: string, fullName: string, address: string) =>
  coin(`b3d1f2a4-5c6e-4f70-8a91-0c1d2e3f4a${id}`, symbol, fullName, 'Arbitrum', {
    isNativeCrypto: false,
    maxDecimals: 6,
    address,
  })

interface Market {
  rank: number
  /** In millions of coins. */
  supply: string
  /**
   * In millions, like `supply`. It is left out for coins without an upper limit.
   */
  maxSupply?: string
  about: string
  /**
   * Spread last over the finished record, so it can replace any default, and an explicit
   * `undefined` clears a field.
   */
  change?: Partial<TradingAsset>
}

/** Sorted by rank. */
const COINS: [AvailableAsset, Market][] = [
  [
    BTC,
    {
      rank: 1,
      supply: '19.8',
      maxSupply: '21',
      about: 'The first coin, and still the largest. No more than 21 million will ever exist.',
    },
  ],
  [ETHER, { rank: 2, supply: '120.4', about: 'Pays for whatever runs on the Ethereum network.' }],
  [
    onArbitrum('01', 'LINK', 'Chainlink', '0xf97f4df75117a78c1A5a0DBb814Af92458539FB4'),
    {
      rank: 14,
      supply: '626.8',
      maxSupply: '1000',
      about: 'Brings prices and other facts of the world to contracts on a chain.',
      change: { trendingFlag: 'WINNER' },
    },
  ],
  [
    onArbitrum('02', 'UNI', 'Uniswap', '0xFa7F8980b0f1E64A2062791cc3b0871572f1F7f0'),
    { rank: 24, supply: '600.5', maxSupply: '1000', about: 'Votes on a market that runs by itself.' },
  ],
  [
    onArbitrum('03', 'AAVE', 'Aave', '0xba5DdD1f9d7F570dc94a51479a000E3BCE967196'),
    {
      rank: 31,
      supply: '15.1',
      maxSupply: '16',
      about: 'Votes on a market where money is lent and borrowed.',
      change: { trendingFlag: 'WINNER' },
    },
  ],
  [
    onArbitrum('04', 'ARB', 'Arbitrum', '0x912CE59144191C1204E64559FE8253a0e49E6548'),
    { rank: 52, supply: '4820', maxSupply: '10000', about: 'Votes on the network that carries your wallet.' },
  ],
  [
    onArbitrum('05', 'LDO', 'Lido DAO', '0x13Ad51ed4F1B7e9Dc168d8a00cB3f4dDD85EfA60'),
    {
      rank: 88,
      supply: '893',
      maxSupply: '1000',
      about: 'Votes on how staked ether is looked after.',
      change: { trendingFlag: 'LOOSER' },
    },
  ],
  [
    onArbitrum('06', 'PENDLE', 'Pendle', '0x0c880f6761F1af8d9Aa9C466984b80DAb9a8c9e8'),
    { rank: 121, supply: '162', about: 'Trades tomorrow’s yield today.', change: { trendingFlag: 'WINNER' } },
  ],
  [
    onArbitrum('07', 'GMX', 'GMX', '0xfc5A1A6EB076a2C7aD06eD22C90d7E710E35ad0a'),
    { rank: 260, supply: '10.2', maxSupply: '13.25', about: 'Earns a share of what its exchange takes.' },
  ],
  [
    onArbitrum('08', 'PEPE', 'Pepe', '0x25d887Ce7a35172C62FeBFD67a1856F20FaEbB00'),
    {
      rank: 340,
      supply: '420690000',
      about: 'A joke with a price.',
      change: { websiteUrl: undefined, whitepaperUrl: undefined },
    },
  ],
  // Customers can no longer buy this coin, but those who have it can still sell it.
  [
    onArbitrum('09', 'MAGIC', 'Magic', '0x539bdE0d7Dbd336b79148AA742883198BBF60342'),
    {
      rank: 610,
      supply: '308',
      maxSupply: '347.7',
      about: 'Money of a game.',
      change: { isTradeOut: false },
    },
  ],
]

/** Whether a quote for this coin is flagged as volatile. */
export const isVolatile = ({ symbol }: AvailableAsset) => symbol === 'PEPE'

/**
 * How far the price was from its usual level, as a share. It depends only on the coin and the time, so that a chart
 * shows the same past every time.
 */
function wave({ symbol }: AvailableAsset, at: number) {
  // The sum of the character codes moves each coin's wave, so that coins do not rise and fall
  // together: UNI gives 85 + 78 + 73 = 236. Symbols made of the same letters would share one wave.
  const shift = [...symbol].reduce((sum, letter) => sum + letter.charCodeAt(0), 0)
  // A sine that repeats after `days` days and reaches `size` at most.
  const swing = (days: number, size: number) =>
    size * Math.sin((at / DAY / days) * 2 * Math.PI + shift * days)
  // The four sizes add up to 0.321, which limits the wave in both directions.
  return swing(0.37, 0.006) + swing(5, 0.025) + swing(41, 0.07) + swing(400, 0.22)
}

/** The price at an earlier time, in dollars. */
export function pastPrice(asset: AvailableAsset, at: number, now: number) {
  // Only the difference between the two waves counts, so at `now` the factor is exactly 1 and the
  // chart ends at the current price. Waves of 0.10 then and 0.05 now give exp(0.05), about 1.051.
  const change = Math.exp(wave(asset, at) - wave(asset, now))
  const price = unitsOf(unitPrice(asset, USD, now))
  // The factor becomes a whole number of billionths, because a bigint cannot be multiplied by a
  // fraction: 1.05 turns into 1050000000. Multiplying before dividing keeps its decimal places,
  // and the division drops what remains.
  return decimalOf((price * BigInt(Math.round(change * 1e9))) / 10n ** 9n)
}

function marketOf([asset, { rank, supply, maxSupply, about, change }]: (typeof COINS)[number], now: number) {
  // The name without its space becomes the host, so "Lido DAO" gives `lidodao`.
  const site = `https://${asset.fullName.toLowerCase().replace(' ', '')}.example`
  const price = Number(marketValues('1', asset)[USD.id])
  // The supply counts millions: a price of 2 and a supply of 10.2 give 20,400,000.
  const marketCap = price * Number(supply) * 1e6
  // The earlier time is counted from the start of the current minute, so it moves in steps of one
  // minute. A price of 110 now and 100 then becomes a change of 10 percent.
  const dayAgo = Number(pastPrice(asset, Math.floor(now / MINUTE) * MINUTE - DAY, now))
  const known: TradingAsset = {
    ...asset,
    description: about,
    priceChangePercentage24h: (Number(unitPrice(asset, USD, now)) / dayAgo - 1) * 100,
    trendingFlag: 'NEUTRAL',
    isStablecoin: false,
    isTradeIn: true,
    isTradeOut: true,
    isExchangeAsset: false,
    rank,
    marketCap: marketCap.toFixed(0),
    total24hVolume: (marketCap * 0.03).toFixed(0),
    circulatingSupply: (Number(supply) * 1e6).toFixed(0),
    maxSupply: maxSupply && (Number(maxSupply) * 1e6).toFixed(0),
    websiteUrl: site,
    whitepaperUrl: `${site}/paper.pdf`,
    twitterUrl: `https://social.example/${asset.symbol.toLowerCase()}`,
    ...change,
  }
  return known
}

/**
 * `isExchangeAsset` marks the asset as money. When it pays for a trade, the quote takes the other
 * asset as the base.
 */
const money = (asset: AvailableAsset): TradingAsset => ({
  ...asset,
  priceChangePercentage24h: '0',
  trendingFlag: 'NEUTRAL',
  isStablecoin: true,
  isTradeIn: true,
  isTradeOut: true,
  isExchangeAsset: true,
})

/** The dollars of the wallet, with which customers pay for other coins. */
const DOLLARS = TOKENS.filter(asset => asset !== EURA)

/**
 * Built anew on each call, because the coins' prices and changes depend on `now`. Coins come
 * first, in the order of their list, and then the dollars.
 */
export const tradedAssets = (now: number): TradingAsset[] => [
  ...COINS.map(listed => marketOf(listed, now)),
  ...DOLLARS.map(money),
]

/**
 * Includes coins that can no longer be bought, so that customers who hold them still see their
 * positions.
 */
export const TRADED_COINS = COINS.map(([asset]) => asset)

export function tradedAsset(id: string, now: number): TradingAsset {
  // Finds coins that cannot be bought as well. Whoever quotes a purchase has to check
  // `isTradeOut`.
  const found = tradedAssets(now).find(asset => asset.id === id)
  if (!found) throw notFound('This asset')
  return found
}
