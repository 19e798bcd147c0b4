import { v4 } from 'uuid'
import { createPersistedStore } from '@/services/store/createPersistedStore'

/** A withdrawal that the backend has not answered yet: until it has, it is asked for again and never anew. */
const usePendingWithdrawal = createPersistedStore<{ requestId: string | null }>()(
  'cashback-withdrawal-storage',
  () => ({ requestId: null }),
)

export const pendingWithdrawal = {
  requestId() {
    const requestId = usePendingWithdrawal.getState().requestId ?? v4()
    usePendingWithdrawal.setState({ requestId })
    return requestId
  },
  answered: () => usePendingWithdrawal.setState({ requestId: null }),
}
