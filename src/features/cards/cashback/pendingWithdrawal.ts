import { v4 } from 'uuid'
import type { CashbackBalance } from '@/features/customer/cards/cashbackApi'
import { createPersistedStore } from '@/services/store/createPersistedStore'

interface PendingWithdrawal {
  /** Of a withdrawal that the backend has not answered yet: until it has, it is asked for again and never anew. */
  requestId: string | null
  /** What had been paid out before it, in all. */
  paidOutBefore: number
  /** Its answer is awaited, whichever visit has begun it. */
  isRunning: boolean
}

export const usePendingWithdrawal = createPersistedStore<PendingWithdrawal>()(
  'cashback-withdrawal-storage',
  () => ({ requestId: null, paidOutBefore: 0, isRunning: false }),
  { partialize: ({ requestId, paidOutBefore }) => ({ requestId, paidOutBefore }) },
)

const set = usePendingWithdrawal.setState

const CENT = 0.01

/** In all. What is available alone does not tell: new cashback takes the place of what was paid out. */
const paidOutOf = (balance: CashbackBalance | null) =>
  Number(balance?.allTimeEarnedAmount ?? 0) - Number(balance?.availableBalanceAmount ?? 0)

export const pendingWithdrawal = {
  /** Gives the id to ask with, or nothing while one is on its way. */
  begin(balance: CashbackBalance | null) {
    const { requestId: pending, isRunning } = usePendingWithdrawal.getState()
    if (isRunning) return undefined
    const requestId = pending ?? v4()
    set(pending ? { isRunning: true } : { requestId, paidOutBefore: paidOutOf(balance), isRunning: true })
    return requestId
  },
  answered: () => set({ requestId: null, isRunning: false }),
  /** It may have been paid out all the same. */
  lost: () => set({ isRunning: false }),
  /** Once it has been paid out, the same request would not pay what has come in since. */
  compare(balance: CashbackBalance | null) {
    const { requestId, paidOutBefore } = usePendingWithdrawal.getState()
    if (requestId && paidOutOf(balance) - paidOutBefore >= CENT) set({ requestId: null })
  },
}
