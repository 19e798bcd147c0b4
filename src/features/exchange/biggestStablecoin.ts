import type { TokenBalance } from '@/features/customer/wallet/walletModel'
import {
  assetOptionOf,
  findBiggestAsset,
  type WalletAssetOption,
} from '@/features/customer/wallet/walletTokens'
import type { AvailableChain } from '@/services/user/chainApi'

const EUROS = ['EURA']
const DOLLARS = ['USDA', 'USDC', 'USDT']

/** Finds the euro or dollar stablecoin with the largest balance. Without any, returns the first token. */
export function findBiggestStablecoin(
  currency: string,
  tokens: readonly TokenBalance[],
  chains: readonly AvailableChain[],
): WalletAssetOption | null {
  const stablecoins = currency === 'EUR' ? EUROS : DOLLARS
  const found = findBiggestAsset(tokens.filter(({ symbol }) => stablecoins.includes(symbol))) ?? tokens[0]
  return found ? assetOptionOf(found, chains) : null
}
