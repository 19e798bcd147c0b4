import { payload, type Envelope } from '@/services/api/envelope'
import { zorviApi } from '@/services/api/zorviApi'
import { createQueryUnit } from '@/services/query/createQueryUnit'

export interface UserProfile {
  /** Missing when the user has no picture. */
  avatarUrl?: string
}

export const getUserProfile = () => zorviApi().get<Envelope<UserProfile>>('/profile').then(payload)

export const useGetUserProfileApi = createQueryUnit('user-profile', getUserProfile, {
  staleTime: Infinity,
  retry: 1,
})
