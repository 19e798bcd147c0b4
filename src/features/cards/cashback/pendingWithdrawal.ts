import { v4 } from 'uuid'
import type { CashbackBalance } from '@/features/customer/cards/cashbackApi'
import { createPersistedStore } from '@/services/store/createPersistedStore'

interface PendingWithdrawal {
  /**
   * The id of a withdrawal without a response. The app sends it again with the same id, so that it is not paid out
   * twice.
   */
  requestId: string | null
  /** The total of all payouts before this withdrawal. */
  paidOutBefore: number
  /** The request is in flight, even if the customer has left the screen and come back since. */
  isRunning: boolean
}

export const usePendingWithdrawal = createPersistedStore<PendingWithdrawal>()(
  'cashback-withdrawal-storage',
  () => ({ requestId: null, paidOutBefore: 0, isRunning: false }),
  { partialize: ({ requestId, paidOutBefore }) => ({ requestId, paidOutBefore }) },
)

const set = usePendingWithdrawal.setState

const CENT = 0.01

/**
 * The total of all payouts. The available balance alone does not show a payout, because new cashback can make up for
 * it.
 */
const paidOutOf = (balance: CashbackBalance | null) =>
  Number(balance?.allTimeEarnedAmount ?? 0) - Number(balance?.availableBalanceAmount ?? 0)

export const pendingWithdrawal = {
  /** Returns the request id to send, or undefined if a withdrawal is already in flight. */
  begin(balance: CashbackBalance | null) {
    const { requestId: pending, isRunning } = usePendingWithdrawal.getState()
    if (isRunning) return undefined
    const requestId = pending ?? v4()
    set(pending ? { isRunning: true } : { requestId, paidOutBefore: paidOutOf(balance), isRunning: true })
    return requestId
  },
  settle: () => set({ requestId: null, isRunning: false }),
  /** No response came. The withdrawal may have been paid out all the same, so its id is kept for the retry. */
  keepForRetry: () => set({ isRunning: false }),
  /**
   * Drops the request id if the balance shows that the withdrawal was paid out. A retry with the same id would not pay
   * out the cashback that was earned since.
   */
  clearIfPaidOut(balance: CashbackBalance | null) {
    const { requestId, paidOutBefore } = usePendingWithdrawal.getState()
    if (requestId && paidOutOf(balance) - paidOutBefore >= CENT) set({ requestId: null })
  },
}
