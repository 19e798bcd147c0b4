import { payload } from '@/services/api/envelope'
import { createDedupedFetch } from '@/services/query/createDedupedFetch'
import { createPersistedStore } from '@/services/store/createPersistedStore'
import { getUserDetails, type UserDetails } from './userApi'

interface UserState {
  /** The last record fetched that had an id. */
  userDetails: UserDetails | null
  /** Gives what the server answered, also when it was not kept; rejects with the `ApiError`. */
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
