import type { YieldPool } from '@/features/customer/savings/poolsApi'
import { useMagicWalletStore } from '@/features/customer/wallet/walletStore'

/** The earn pages are about this pool from now on. What was read of another one does not hold for it. */
export function choosePool(pool: YieldPool) {
  const { earnState, setEarnState } = useMagicWalletStore.getState()
  if (earnState.pool?.id !== pool.id) setEarnState('poolFiatSymbol', '')
  setEarnState('pool', { ...pool })
}
