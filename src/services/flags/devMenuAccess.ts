import { isStagingBuild } from '@/platform/settings/stagingBuild'
import { queryClient } from '@/services/query/queryClient'
import { getUserFeatureFlags, USER_FLAGS_KEY } from './featureFlags'
import { FEATURE_FLAGS } from './flagNames'

/** The developer pages show internal data of the wallet. They are for testers, and for users with the flag. */
export async function isDevMenuAllowed(): Promise<boolean> {
  if (isStagingBuild) return true
  try {
    const flags = await queryClient.ensureQueryData({
      queryKey: [USER_FLAGS_KEY],
      queryFn: getUserFeatureFlags,
    })
    return flags.includes(FEATURE_FLAGS.app_enable_dev_menu)
  } catch {
    return false
  }
}
