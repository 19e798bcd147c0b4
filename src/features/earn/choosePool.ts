import type { YieldPool } from '@/features/customer/savings/poolsApi'
import { useMagicWalletStore } from '@/features/customer/wallet/walletStore'

/** Selects the pool for all savings pages, and clears the currency sign that belongs to another pool. */
export function choosePool(pool: YieldPool) {
  const { earnState, setEarnState } = useMagicWalletStore.getState()
  if (earnState.pool?.id !== pool.id) setEarnState('poolFiatSymbol', '')
  setEarnState('pool', { ...pool })
}

/** The chosen pool. The page that calls it has checked that there is one. */
export const useChosenPool = () => useMagicWalletStore.use.earnState().pool!
