import { sendAssetOf } from '@/features/customer/wallet/sendAsset'
import type { TokenBalance } from '@/features/customer/wallet/walletModel'
import type { AvailableChain } from '@/services/user/chainApi'
import { isMore, isSum } from '@/ui/inputs/amountEntry'

/** A token of the wallet, as one side of an exchange or a trade. */
export interface WalletAssetOption extends TokenBalance {
  asset: { id: string; assetId: string; symbol: string; logoUrl: string; chainId?: number }
  chainName?: string
  chainLogoUrl?: string
  rgbColor?: string
}

export const optionOf: (token: TokenBalance, chains: readonly AvailableChain[]) => WalletAssetOption =
  sendAssetOf

const STABLECOINS: Record<string, string[]> = { EUR: ['EURA'] }
const DOLLARS = ['USDA', 'USDC', 'USDT']

interface BiggestAssetProps {
  assets?: readonly TokenBalance[]
  /** "EUR"; anything else stands for dollars. */
  accountCurrencyReference?: string
  chainsList: readonly AvailableChain[]
}

/** The stablecoin of a currency of which the wallet holds most; without any the first one, or else the first token. */
export function findBiggestAsset({
  assets = [],
  accountCurrencyReference = 'EUR',
  chainsList,
}: BiggestAssetProps): WalletAssetOption | null {
  const group = STABLECOINS[accountCurrencyReference] ?? DOLLARS
  const candidates = assets.filter(({ symbol }) => group.includes(symbol))
  const richest = candidates
    .filter(({ balance }) => isSum(balance))
    .reduce<TokenBalance | undefined>(
      (leader, token) => (leader && !isMore(token.balance, leader.balance) ? leader : token),
      undefined,
    )
  const found = richest ?? candidates[0] ?? assets[0]
  return found ? optionOf(found, chainsList) : null
}
