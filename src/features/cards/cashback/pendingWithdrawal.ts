import { v4 } from 'uuid'
import { createPersistedStore } from '@/services/store/createPersistedStore'

interface PendingWithdrawal {
  /** Of a withdrawal that the backend has not answered yet: until it has, it is asked for again and never anew. */
  requestId: string | null
  /** What it pays out. */
  amount: string
  /** Its answer is awaited, whichever visit has begun it. */
  isRunning: boolean
}

export const usePendingWithdrawal = createPersistedStore<PendingWithdrawal>()(
  'cashback-withdrawal-storage',
  () => ({ requestId: null, amount: '0', isRunning: false }),
  { partialize: ({ requestId, amount }) => ({ requestId, amount }) },
)

const set = usePendingWithdrawal.setState

export const pendingWithdrawal = {
  /** Gives the id to ask with, or nothing while one is on its way. */
  begin(amount = '0') {
    const { requestId: pending, isRunning } = usePendingWithdrawal.getState()
    if (isRunning) return undefined
    const requestId = pending ?? v4()
    set(pending ? { isRunning: true } : { requestId, amount, isRunning: true })
    return requestId
  },
  answered: () => set({ requestId: null, isRunning: false }),
  /** It may have been paid out all the same. */
  lost: () => set({ isRunning: false }),
  /** Cashback becomes less only by being paid out. The same request would not pay what comes in later. */
  compare(available = '0') {
    const { requestId, amount } = usePendingWithdrawal.getState()
    if (requestId && Number(available) < Number(amount)) set({ requestId: null })
  },
}
