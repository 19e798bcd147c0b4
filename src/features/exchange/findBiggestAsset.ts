import type { TokenBalance } from '@/features/customer/wallet/walletModel'
import {
  assetOptionOf,
  findBiggestAsset as findBiggestToken,
  type WalletAssetOption,
} from '@/features/customer/wallet/walletTokens'
import type { AvailableChain } from '@/services/user/chainApi'

const EUROS = ['EURA']
const DOLLARS = ['USDA', 'USDC', 'USDT']

interface StablecoinSearch {
  assets: readonly TokenBalance[]
  /** "EUR" or "USD". */
  accountCurrencyReference?: string
  chainsList: readonly AvailableChain[]
}

/** Finds the euro or dollar stablecoin with the largest balance. Without any, returns the first asset. */
export function findBiggestAsset({
  assets,
  accountCurrencyReference = 'EUR',
  chainsList,
}: StablecoinSearch): WalletAssetOption | null {
  const stablecoins = accountCurrencyReference === 'EUR' ? EUROS : DOLLARS
  const found = findBiggestToken(assets.filter(({ symbol }) => stablecoins.includes(symbol))) ?? assets[0]
  return found ? assetOptionOf(found, chainsList) : null
}
