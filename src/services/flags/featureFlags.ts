import { device } from '@/platform/device'
import { get } from '@/services/api/requests'
import * as log from '@/services/log/logLines'
import { createQueryUnit } from '@/services/query/createQueryUnit'
import { useAuthenticationStore } from '@/services/session/authenticationStore'

const HALF_HOUR = 1_800_000
const KEPT_FOR = 2_100_000

/** The names of the flags that are on for the signed-in user. */
export const getUserFeatureFlags = () => get<string[]>('feature-flag/get')

export const USER_FLAGS_KEY = 'userFeatureFlags'

const useUserFeatureFlags = createQueryUnit(USER_FLAGS_KEY, getUserFeatureFlags, {
  retry: false,
  refetchInterval: HALF_HOUR,
  staleTime: HALF_HOUR,
  gcTime: KEPT_FOR,
})

const parts = (version: string) =>
  version.split('.').map(part => {
    const number = Number(part)
    if (!Number.isInteger(number)) throw new Error(`Not a version: ${version}`)
    return number
  })

/** Part by part: 1.10.0 is later than 1.9.0. Throws for a text that is no version. */
export function isVersionAtLeast(version: string, minimum: string): boolean {
  const [has, needs] = [parts(version), parts(minimum)]
  for (let index = 0; index < Math.max(has.length, needs.length); index++) {
    const difference = (has[index] ?? 0) - (needs[index] ?? 0)
    if (difference !== 0) return difference > 0
  }
  return true
}

export function useFeatureFlags() {
  const isSignedIn = useAuthenticationStore.use.isSignedIn()
  const { data: flags, isLoading } = useUserFeatureFlags({ enabled: isSignedIn })

  const isEnabled = (flag: string, minimumVersion?: string): boolean => {
    try {
      if (minimumVersion && !isVersionAtLeast(device.version, minimumVersion)) return false
      return flags?.includes(flag) ?? false
    } catch (error) {
      log.error('useFeatureFlags error', { error })
      return false
    }
  }

  /** While the list is loading, every flag is off. */
  return { isEnabled, isLoading }
}
