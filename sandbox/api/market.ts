import type { AvailableAsset } from '@/features/customer/wallet/walletModel'
import { decimalOf, times, unitsOf } from '../core/decimals'
import { CHAINS, EUR, quoteValues, USDC } from './assets'

/** Coins that are not money in the customer's own wallet: coins on other networks, and coins for trading. */

export const coin = (
  id: string,
  symbol: string,
  fullName: string,
  chainName: string,
  details: Partial<AvailableAsset> = {},
): AvailableAsset => {
  const chain = CHAINS.find(known => known.chainName === chainName)!
  return {
    ...USDC,
    id,
    symbol,
    displayedSymbol: symbol,
    fullName,
    displayedFullName: fullName,
    description: fullName,
    decimals: '18',
    logoUrl: `/cdn/app-icons/tokens/${symbol.toLowerCase()}_logo.png`,
    isNativeCrypto: true,
    address: '',
    chainId: chain.id,
    chainName,
    chainSymbol: chain.symbol,
    chainLogoUrl: chain.logoUrl,
    ...details,
  }
}

export const ETH = coin('7a0c7f5e-6f0b-4f0a-9a51-3f4f2a3d1c01', 'ETH', 'Ether', 'Ethereum')
const POL = coin('7a0c7f5e-6f0b-4f0a-9a51-3f4f2a3d1c02', 'POL', 'Polygon', 'Polygon')
const USDC_ON_ETHEREUM = coin('7a0c7f5e-6f0b-4f0a-9a51-3f4f2a3d1c03', 'USDC', 'USD Coin', 'Ethereum', {
  decimals: '6',
  isNativeCrypto: false,
  address: '0xA0b86991c6218b36c1d19D4a2e9Eb0cE3606eB48',
})
export const BTC = coin('7a0c7f5e-6f0b-4f0a-9a51-3f4f2a3d1c04', 'WBTC', 'Bitcoin', 'Arbitrum', {
  displayedSymbol: 'BTC',
  decimals: '8',
  maxDecimals: 8,
  isNativeCrypto: false,
  address: '0x2f2a2543B76A4166549F7aaB2e75Bef0aefC5B0f',
})

export const SOL = coin('7a0c7f5e-6f0b-4f0a-9a51-3f4f2a3d1c08', 'SOL', 'Solana', 'Solana', {
  decimals: '9',
  isEvm: false,
})

/** Coins that EVM wallets hold. */
export const COINS = [ETH, USDC_ON_ETHEREUM, POL]
/** Coins that customers can sell from a linked wallet, or use to top up their own wallet. */
export const SELLABLE = [...COINS, SOL]
/** Coins that customers can buy for a linked wallet. */
export const BUYABLE = [...COINS, BTC, SOL]
/** In euros. */
const PRICES: Record<string, string> = {
  ETH: '2500',
  POL: '0.4',
  USDC: '0.925',
  EURA: '1',
  WBTC: '60000',
  SOL: '140',
  LINK: '14.2',
  UNI: '6.9',
  AAVE: '158',
  ARB: '0.34',
  LDO: '0.87',
  PENDLE: '3.35',
  GMX: '11.8',
  PEPE: '0.0000084',
  MAGIC: '0.19',
}

export const marketValues = (amount: string, { symbol }: AvailableAsset) =>
  quoteValues(times(amount, PRICES[symbol]!), EUR)

const PRICE_HOLDS = 5000

/**
 * Changes of the price in hundredths of a percent. Each lasts for `PRICE_HOLDS` milliseconds, then the next one
 * follows.
 */
const MOVES = [0n, 12n, 31n, 18n, -9n, -27n, -14n]

/** The current price of a coin. It changes every few seconds, by less than half a percent. */
export function priceAt(asset: AvailableAsset, fiat: AvailableAsset, now: number) {
  const price = unitsOf(marketValues('1', asset)[fiat.id]!)
  const move = MOVES[Math.floor(now / PRICE_HOLDS) % MOVES.length]!
  return decimalOf((price * (10_000n + move)) / 10_000n)
}
