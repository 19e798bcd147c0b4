import type { AvailableAsset, MagicWalletAccount } from '@/features/wallet/walletModel'
import type { TopUpTarget } from '@/features/wallet/walletStore'
import type { AvailableChain } from '@/services/user/chainApi'

/** The tokens of an account that a bank transfer can become, the preferred one first. */
const PREFERRED: Record<string, string[] | undefined> = { EUR: ['EURA'], USD: ['USDA', 'USDC', 'USDT'] }

/** The first preferred token of an account that can be bought now. */
export function getPriorityAssetBasedOnAvailability(
  account: MagicWalletAccount | undefined,
  available: readonly AvailableAsset[],
  chains: readonly AvailableChain[],
): TopUpTarget | undefined {
  const token = PREFERRED[account?.accountName ?? '']
    ?.map(symbol => account?.assetBalances?.find(held => held.symbol === symbol))
    .find(held => held && available.some(({ id }) => id === held.assetId))
  return token && { ...token, chainInfo: chains.find(({ id }) => id === token.chain_id) }
}
