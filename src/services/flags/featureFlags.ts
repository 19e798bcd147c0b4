import { device } from '@/platform/device'
import { getList } from '@/services/api/requests'
import * as log from '@/services/log/logLines'
import { createQueryUnit } from '@/services/query/createQueryUnit'
import { useAuthenticationStore } from '@/services/session/authenticationStore'
import { MINUTE } from '@/services/time'
import { isVersionAtLeast } from './versions'

const HALF_HOUR = 30 * MINUTE
const CACHE_TIME = 2_100_000
/** Short, because most features are disabled until the list has loaded. */
const RETRY_INTERVAL = 5000

/** The names of the flags that are enabled for the signed-in user. */
export const getUserFeatureFlags = () => getList<string>('feature-flag/get')

export const USER_FLAGS_KEY = 'userFeatureFlags'

const useUserFeatureFlags = createQueryUnit(USER_FLAGS_KEY, getUserFeatureFlags, {
  retry: false,
  staleTime: HALF_HOUR,
  gcTime: CACHE_TIME,
})

function isInList(flags: string[] | undefined, flag: string, minimumVersion?: string) {
  try {
    if (minimumVersion && !isVersionAtLeast(device.version, minimumVersion)) return false
    return flags?.includes(flag) ?? false
  } catch (error) {
    log.error('useFeatureFlags error', { error })
    return false
  }
}

export function useFeatureFlags() {
  const isSignedIn = useAuthenticationStore.use.isSignedIn()
  const {
    data: flags,
    isLoading,
    isFetched,
    refetch,
  } = useUserFeatureFlags({
    enabled: isSignedIn,
    refetchInterval: list => (list ? HALF_HOUR : RETRY_INTERVAL),
  })

  const isEnabled = (flag: string, minimumVersion?: string) => isInList(flags, flag, minimumVersion)

  return {
    isEnabled,
    /** True during the first request only, and not while the request is repeated after a failure. */
    isLoading: isLoading && !isFetched,
    /** `isEnabled` returns false for every flag until the list has loaded. */
    isLoaded: flags !== undefined,
    refetch,
  }
}
