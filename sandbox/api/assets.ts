import type { AvailableAsset } from '@/features/customer/wallet/walletModel'
import { notFound } from '../core/responses'
import { over, times } from '../core/decimals'

export const CHAINS = [
  { id: 42161, chainName: 'Arbitrum', symbol: 'ARB' },
  { id: 1, chainName: 'Ethereum', symbol: 'ETH' },
  { id: 10, chainName: 'Optimism', symbol: 'OP' },
  { id: 137, chainName: 'Polygon', symbol: 'POL' },
  { id: 8453, chainName: 'Base', symbol: 'BASE' },
  { id: 101, chainName: 'Solana', symbol: 'SOL' },
  { id: 421614, chainName: 'Arbitrum Sepolia', symbol: 'ARB' },
].map(chain => ({ ...chain, logoUrl: `/cdn/app-icons/chains/${chain.chainName}.png` }))

const ARBITRUM = CHAINS[0]!

const ENABLED = { assetStatus: 'ENABLED', isNativeCrypto: false }

const fiat = (id: string, symbol: string, fullName: string): AvailableAsset => ({
  ...ENABLED,
  id,
  description: fullName,
  isEvm: false,
  symbol,
  fullName,
  displayedSymbol: symbol,
  displayedFullName: symbol,
  decimals: '2',
  logoUrl: `/cdn/app-icons/fiat/${symbol.toLowerCase()}_logo.png`,
  assetType: 'ASSET_TYPE_FIAT',
  maxDecimals: 2,
  chainId: 0,
  chainSymbol: '',
  chainName: '',
  chainLogoUrl: '',
  address: '',
})

export const EUR = fiat('a4614991-3910-445e-8c3c-6ec67ac91f08', 'EUR', 'Euro')
export const USD = fiat('52dbd088-be0d-478b-b6d2-b05cfd667690', 'USD', 'US Dollar')

const token = (
  id: string,
  symbol: string,
  fullName: string,
  address: string,
  decimals: number,
): AvailableAsset => ({
  ...ENABLED,
  id,
  description: fullName,
  isEvm: true,
  symbol,
  fullName,
  displayedSymbol: symbol,
  displayedFullName: fullName,
  decimals: String(decimals),
  logoUrl: `/cdn/app-icons/tokens/${symbol.toLowerCase()}_logo.png`,
  assetType: 'ASSET_TYPE_CRYPTO',
  maxDecimals: 6,
  chainId: ARBITRUM.id,
  chainSymbol: ARBITRUM.symbol,
  chainName: ARBITRUM.chainName,
  chainLogoUrl: ARBITRUM.logoUrl,
  address,
})

export const EURA = token(
  '67e58893-1fa4-4a4e-aaec-c665a3160ff3',
  'EURA',
  'EURA',
  '0xFA5Ed56A203466CbBC2430a43c66b9D8723528E7',
  18,
)
export const USDC = token(
  'cd9708da-0645-43cd-98ca-194215082064',
  'USDC',
  'USD Coin',
  '0xaf88d065e77c8cc2239327c5edb3a432268e5831',
  6,
)
const USDT = token(
  '2e1a0728-687f-4653-8634-cda9566004a0',
  'USDT',
  'Tether USD',
  '0xFd086bC7CD5C481DCC9C85ebE478A1C0b69FCbb9',
  6,
)
export const USDA = token(
  'a6b863bf-9221-46b1-839f-8a5079e830fa',
  'USDA',
  'USDA',
  '0x0000206329b97DB379d5E1Bf586BbDB969C63274',
  18,
)

/** Ether is no stablecoin, so it has an account of its own. */
export const ETHER: AvailableAsset = {
  ...token('7a0c7f5e-6f0b-4f0a-9a51-3f4f2a3d1c07', 'ETH', 'Ether', '', 18),
  isNativeCrypto: true,
}

/** Developers test transfers with this token. No account shows it. */
export const TEST_TOKEN = token(
  '22ae5840-48e6-4077-ab0a-25d1c1a6cc2d',
  'ERC20',
  'InfiniteERC20',
  '0xF654010BC64da33826DEe52C7577B0513be780Fe',
  18,
)

/**
 * The accounts of a wallet and their tokens. If a request names only the account's currency, the first token is used.
 */
export const ACCOUNTS = [
  { currency: EUR, tokens: [EURA], isHomePageEnabled: true },
  { currency: USD, tokens: [USDC, USDT, USDA], isHomePageEnabled: true },
  { currency: ETHER, tokens: [ETHER], isHomePageEnabled: false },
]

/** The tokens that count as the wallet's money: those of the accounts on the home page. */
export const TOKENS = ACCOUNTS.filter(account => account.isHomePageEnabled).flatMap(({ tokens }) => tokens)

/** Finds a token by its own id or by the id of its account's currency. */
export function tokenAsset(id: string): AvailableAsset {
  const found =
    [...ACCOUNTS.flatMap(({ tokens }) => tokens), TEST_TOKEN].find(asset => asset.id === id) ??
    ACCOUNTS.find(({ currency }) => currency.id === id)?.tokens[0]
  if (!found) throw notFound('This asset')
  return found
}

export const currencyOf = (asset: AvailableAsset) =>
  ACCOUNTS.find(({ tokens }) => tokens.includes(asset))?.currency ?? USD

const ETHER_IN_DOLLARS = '2700'

const RATES: Record<string, Record<string, string>> = {
  EUR: { EUR: '1', USD: '1.08', ETH: '0.0004' },
  USD: { EUR: '0.925', USD: '1', ETH: over('1', ETHER_IN_DOLLARS) },
  ETH: { EUR: '2500', USD: ETHER_IN_DOLLARS, ETH: '1' },
}

/** How much of `to` one unit of `from` buys. Every token is worth one unit of its account's currency. */
export const rateOf = (from: AvailableAsset, to: AvailableAsset) => RATES[from.symbol]![to.symbol]!

export const quoteValues = (amount: string, currency: AvailableAsset) => ({
  [EUR.id]: times(amount, rateOf(currency, EUR)),
  [USD.id]: times(amount, rateOf(currency, USD)),
})
