import type { CashbackBalance } from '@/features/customer/cards/cashbackApi'
import { useMagicWalletStore } from '@/features/customer/wallet/walletStore'
import { pendingWithdrawal } from './pendingWithdrawal'

/** Stores a balance that the backend has sent, and checks whether it includes the pending withdrawal. */
export function keepCashbackBalance(balance: CashbackBalance) {
  pendingWithdrawal.clearIfPaidOut(balance)
  useMagicWalletStore.getState().setMagicWalletCashback('cashbackBalance', balance)
}
