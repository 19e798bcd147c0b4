import { fieldAmount } from '@/features/buy/quotes/quoteRequest'
import type { TokenBalance } from '@/features/customer/wallet/walletModel'
import { assetOptionOf } from '@/features/customer/wallet/walletTokens'
import { findBiggestStablecoin } from '@/features/exchange/biggestStablecoin'
import type { AvailableChain } from '@/services/user/chainApi'

interface Wallet {
  /** Of the account in dollars. */
  dollars: readonly TokenBalance[]
  usdc?: TokenBalance
  chains: readonly AvailableChain[]
}

/** The money that an order begins with: the largest pays, and a sale pays out USDC. Never the traded asset itself. */
export function defaultMoneyAsset(tradedId: string, isBuyOrder: boolean, { dollars, usdc, chains }: Wallet) {
  if (!isBuyOrder && usdc && usdc.assetId !== tradedId) return assetOptionOf(usdc, chains)
  if (!isBuyOrder && !usdc) return null
  const others = dollars.filter(({ assetId }) => assetId !== tradedId)
  return findBiggestStablecoin('USD', others, chains)
}

const SHARE = 0.2

/** What an order begins with, as its field takes it: a part of what there is, of money to the cent. */
export function defaultAmount(balance: string, isMoney: boolean) {
  const share = Number(balance) * SHARE
  return fieldAmount(isMoney ? share.toFixed(2) : String(share))
}
