import { fieldAmount } from '@/features/buy/quotes/quoteRequest'
import type { TokenBalance } from '@/features/customer/wallet/walletModel'
import { assetOptionOf } from '@/features/customer/wallet/walletTokens'
import { findBiggestAsset } from '@/features/exchange/findBiggestAsset'
import type { AvailableChain } from '@/services/user/chainApi'

interface Wallet {
  /** The tokens of the dollar account. */
  dollars: readonly TokenBalance[]
  usdc?: TokenBalance
  chains: readonly AvailableChain[]
}

/**
 * The stablecoin that an order begins with. A purchase is paid with the largest dollar balance, and a sale pays out
 * USDC. It is never the traded asset itself.
 */
export function defaultMoneyAsset(tradedId: string, isBuyOrder: boolean, { dollars, usdc, chains }: Wallet) {
  if (!isBuyOrder && usdc && usdc.assetId !== tradedId) return assetOptionOf(usdc, chains)
  if (!isBuyOrder && !usdc) return null
  const assets = dollars.filter(({ assetId }) => assetId !== tradedId)
  return findBiggestAsset({ assets, accountCurrencyReference: 'USD', chainsList: chains })
}

const DEFAULT_SHARE = 0.2

/**
 * The amount that an order begins with: a fixed share of the balance, in the format of the input field. An amount of
 * money is rounded to cents.
 */
export function defaultAmount(balance: string, isMoney: boolean) {
  const share = Number(balance) * DEFAULT_SHARE
  return fieldAmount(isMoney ? share.toFixed(2) : String(share))
}
