import { withHeldTokens } from '@/features/wallet/balancesUnit'
import type { MagicWalletAccount } from '@/features/wallet/walletModel'
import { useMagicWalletStore } from '@/features/wallet/walletStore'

/** The accounts with the tokens that can be sent, after a restart by the last known answer. Null until there is one. */
export function useHeldAccounts(): MagicWalletAccount[] | null {
  const sorted = useMagicWalletStore.use.sortedMagicWalletBalancesWithNonZeroAssets()
  const balances = useMagicWalletStore.use.magicWalletbalances()
  const isKnown = useMagicWalletStore.use.isMagicWalletBalancesFetched()
  return isKnown ? (sorted ?? withHeldTokens(balances)) : null
}
