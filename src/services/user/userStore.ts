import { payload } from '@/services/api/envelope'
import { createDedupedFetch } from '@/services/query/createDedupedFetch'
import { createPersistedStore } from '@/services/store/createPersistedStore'
import { getUserDetails, type UserDetails } from './userApi'

interface UserState {
  /** The latest response that had an id. */
  userDetails: UserDetails | null
  /** Returns the response even if it has no id and is not stored. Rejects with an `ApiError`. */
  fetchUserDetails: () => Promise<UserDetails | undefined>
}

export const useUserStore = createPersistedStore<UserState>()('user-details-storage', set => ({
  userDetails: null,
  fetchUserDetails: createDedupedFetch(
    () => getUserDetails().then(payload),
    userDetails => {
      if (userDetails?.id) set({ userDetails })
    },
  ),
}))
