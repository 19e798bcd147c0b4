import { useMagicWalletStore } from '@/features/wallet/walletStore'
import type { CashbackBalance } from '../cashbackApi'
import { pendingWithdrawal } from './pendingWithdrawal'

/** Takes in a balance that has come from the backend. */
export function keepCashbackBalance(balance: CashbackBalance) {
  pendingWithdrawal.compare(balance.availableBalanceAmount)
  useMagicWalletStore.getState().setMagicWalletCashback('cashbackBalance', balance)
}
