import { useMagicWalletStore } from '@/features/wallet/walletStore'
import type { YieldPool } from './poolsApi'

/** The earn pages are about this pool from now on. What was read of another one does not hold for it. */
export function choosePool(pool: YieldPool) {
  const { earnState, setEarnState } = useMagicWalletStore.getState()
  if (earnState.pool?.id !== pool.id) setEarnState('poolFiatSymbol', '')
  setEarnState('pool', { ...pool })
}
