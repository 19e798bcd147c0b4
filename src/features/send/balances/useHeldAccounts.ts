import type { MagicWalletAccount } from '@/features/customer/wallet/walletModel'
import { useAreBalancesLoaded, useMagicWalletStore } from '@/features/customer/wallet/walletStore'
import { withHeldTokens } from '@/features/wallet/balancesUnit'

/**
 * The accounts with the tokens that can be sent. After a restart, the stored balances are used. `null` until there are
 * any.
 */
export function useHeldAccounts(): MagicWalletAccount[] | null {
  const sorted = useMagicWalletStore.use.sortedMagicWalletBalancesWithNonZeroAssets()
  const balances = useMagicWalletStore.use.magicWalletbalances()
  const areBalancesLoaded = useAreBalancesLoaded()
  return areBalancesLoaded ? (sorted ?? withHeldTokens(balances)) : null
}
