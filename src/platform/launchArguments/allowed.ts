import { settings } from '@/platform/settings'
import { isStagingBuild } from '@/platform/settings/stagingBuild'

/** The arguments switch checks off, so a build for the stores must not take them from whoever starts it. */
export const launchArgumentsAllowed = settings.STAND_INS || isStagingBuild
