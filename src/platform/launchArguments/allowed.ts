import { settings } from '@/platform/settings'

/** The arguments switch checks off, so a build for the stores must not take them from whoever starts it. */
export const launchArgumentsAllowed = settings.STAND_INS || settings.BUNDLE_ID.endsWith('.staging')
