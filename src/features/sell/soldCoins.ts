import { defaultCoinOf, type HoldingWallet } from '@/features/buy/assetChoice'
import type { AvailableAsset, TokenBalance } from '@/features/customer/wallet/walletModel'
import { formatCryptoFraction, getValueWithoutSpaces, limitDecimals } from '@/ui/format/numbers'

type Coin = Pick<AvailableAsset, 'symbol' | 'chainId'>

/** The row of a wallet's balances for a coin. The same coin can lie on several chains. */
export const rowOf = (balances: readonly TokenBalance[] | undefined, { symbol, chainId }: Coin) =>
  balances?.find(row => row.symbol === symbol && row.chain_id === chainId)

/** The coin with which the sale from a wallet begins. Nothing when no coin lies on the wallet's chain. */
export function defaultSoldCoin(
  wallet: HoldingWallet | undefined,
  coins: readonly AvailableAsset[],
  balances: readonly TokenBalance[],
) {
  const first = defaultCoinOf(wallet, coins)
  if (wallet?.chainType === 'EVM') return first ?? coins[0]
  return first ? (coins.find(coin => rowOf(balances, coin)) ?? first) : undefined
}

/** Leaves what the network takes for the transfer. */
const SHARE = 0.99

/** What a sale begins with, as its field takes it. */
export function defaultSoldAmount(balance = '0', { maxDecimals }: AvailableAsset) {
  const share = formatCryptoFraction(Number(balance) * SHARE)
  return String(limitDecimals(getValueWithoutSpaces({ value: share }), maxDecimals))
}
