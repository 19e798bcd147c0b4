import { useMemo } from 'react'
import type { ApiError } from '@/services/api/apiError'
import { useGetChallengesProgressApi, useGetZorviPassApi } from '../referralsApi'
import type { Reward, ZorviPass } from './rewardModel'

interface RewardsProps {
  onSuccessHandler?: (pass: ZorviPass | null) => unknown
  onErrorHandler?: (error: ApiError) => unknown
  /** If false, the hook sends no request, and returns what another screen has loaded. */
  enabled?: boolean
}

/** The pass and the challenges in one list. Without a pass, the list is empty. Only the pass reports failures. */
export function useChallengesProgressAndPassesApi({
  onSuccessHandler,
  onErrorHandler,
  enabled,
}: RewardsProps = {}) {
  const pass = useGetZorviPassApi({ onSuccessHandler, onErrorHandler, enabled })
  const challenges = useGetChallengesProgressApi({ enabled })
  const data = useMemo<Reward[]>(
    () => (pass.data ? [pass.data, ...(challenges.data ?? [])] : []),
    [pass.data, challenges.data],
  )
  return {
    data,
    isFetching: pass.isFetching || challenges.isFetching,
    isError: pass.isError,
    error: pass.error,
  }
}
