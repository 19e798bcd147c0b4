import { replaceEqualDeep } from '@tanstack/react-query'
import { createDedupedFetch, type DedupedFetch } from '@/services/query/createDedupedFetch'
import { createPersistedStore } from '@/services/store/createPersistedStore'
import { getUserKyc } from './kycApi'
import type { UserKycInfo } from './kycModel'

interface KycState {
  userKycInfo: UserKycInfo | null
  /** The server has answered once, if only that there is no record. */
  isFetched: boolean
  setUserKycInfo: (userKycInfo: UserKycInfo | null) => void
  updateKycInfo: (changes: Partial<UserKycInfo>) => void
  /** Refreshes the record. Never rejects: a failure keeps the old one. */
  fetchKycInfo: DedupedFetch<unknown>
}

/** The one copy of the user's KYC record. */
export const useKycStore = createPersistedStore<KycState>()('kyc-storage', (set, get) => ({
  userKycInfo: null,
  isFetched: false,
  setUserKycInfo: userKycInfo => set({ userKycInfo }),
  updateKycInfo: changes => set({ userKycInfo: { ...get().userKycInfo, ...changes } }),
  fetchKycInfo: createDedupedFetch(
    async (): Promise<Partial<KycState>> => {
      const before = get().userKycInfo
      try {
        const userKycInfo = await getUserKyc()
        // What was stored meanwhile is the answer to a change.
        const isNews = userKycInfo && get().userKycInfo === before
        // The same record says the same, and nobody who shows it has to be drawn anew.
        return { isFetched: true, ...(isNews && { userKycInfo: replaceEqualDeep(before, userKycInfo) }) }
      } catch {
        // The screens go on with the last known record.
        return {}
      }
    },
    changes => set(changes),
  ),
}))
