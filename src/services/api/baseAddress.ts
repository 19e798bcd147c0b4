import { settings } from '@/platform/settings'
import { LaunchArguments } from '@/services/storage/launchArguments'

/** The backend's address. End-to-end tests can choose the staging backend by a launch argument. */
export const mainApiBase = () =>
  LaunchArguments.value().shouldRunOnStagingEnv ? settings.STAGING_BASE_API : settings.BASE_API
