import type { CashbackBalance } from '@/features/customer/cards/cashbackApi'
import { useMagicWalletStore } from '@/features/customer/wallet/walletStore'
import { pendingWithdrawal } from './pendingWithdrawal'

/** Takes in a balance that has come from the backend. */
export function keepCashbackBalance(balance: CashbackBalance) {
  pendingWithdrawal.compare(balance)
  useMagicWalletStore.getState().setMagicWalletCashback('cashbackBalance', balance)
}
