import { v4 } from 'uuid'
import { createPersistedStore } from '@/services/store/createPersistedStore'

interface PendingWithdrawal {
  requestId: string | null
  /** What it pays out. */
  amount: string
}

/** A withdrawal that the backend has not answered yet: until it has, it is asked for again and never anew. */
const usePendingWithdrawal = createPersistedStore<PendingWithdrawal>()('cashback-withdrawal-storage', () => ({
  requestId: null,
  amount: '0',
}))

const answered = () => usePendingWithdrawal.setState({ requestId: null })

export const pendingWithdrawal = {
  requestId(amount = '0') {
    const pending = usePendingWithdrawal.getState().requestId
    if (pending) return pending
    const requestId = v4()
    usePendingWithdrawal.setState({ requestId, amount })
    return requestId
  },
  answered,
  /** Cashback becomes less only by being paid out. The same request would not pay what comes in later. */
  compare(available = '0') {
    const { requestId, amount } = usePendingWithdrawal.getState()
    if (requestId && Number(available) < Number(amount)) answered()
  },
}
