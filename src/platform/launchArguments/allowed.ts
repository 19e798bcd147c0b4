import { settings } from '@/platform/settings'
import { isStagingBuild } from '@/platform/settings/stagingBuild'

/** Launch arguments can switch off checks. A build for the stores must therefore ignore them. */
export const launchArgumentsAllowed = settings.STAND_INS || isStagingBuild
