import { settings } from '@/platform/settings'
import { LaunchArguments } from '@/services/storage/launchArguments'

/** The backend's address: the staging one when the test driver asked for it. */
export const mainApiBase = () =>
  LaunchArguments.value().shouldRunOnStagingEnv ? settings.STAGING_BASE_API : settings.BASE_API
