import { get } from '@/services/api/requests'
import { createQueryUnit } from '@/services/query/createQueryUnit'

export interface UserProfile {
  /** Missing if the user has no picture. */
  avatarUrl?: string
}

export const getUserProfile = () => get<UserProfile>('/profile')

export const useGetUserProfileApi = createQueryUnit('user-profile', getUserProfile, {
  staleTime: Infinity,
  retry: 1,
})
