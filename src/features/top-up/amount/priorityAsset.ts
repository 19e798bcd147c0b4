import type { AvailableAsset, MagicWalletAccount, TokenBalance } from '@/features/customer/wallet/walletModel'
import type { TopUpTarget } from '@/features/customer/wallet/walletStore'
import type { AvailableChain } from '@/services/user/chainApi'

/** The tokens to which money for an account should be converted, the preferred one first. */
const PREFERRED: Record<string, string[] | undefined> = { EUR: ['EURA'], USD: ['USDA', 'USDC', 'USDT'] }

/** The most preferred token of an account that is available now. Tokens that are not in the list come last. */
export function getPriorityAssetBasedOnAvailability(
  account: MagicWalletAccount | undefined,
  available: readonly AvailableAsset[],
  chains: readonly AvailableChain[],
): TopUpTarget | undefined {
  const preferred = PREFERRED[account?.accountName ?? ''] ?? []
  const rankOf = ({ symbol }: TokenBalance) =>
    preferred.includes(symbol) ? preferred.indexOf(symbol) : preferred.length
  const token = [...(account?.assetBalances ?? [])]
    .sort((one, other) => rankOf(one) - rankOf(other))
    .find(({ assetId }) => available.some(({ id }) => id === assetId))
  return token && { ...token, chainInfo: chains.find(({ id }) => id === token.chain_id) }
}
