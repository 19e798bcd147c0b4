import { settings } from '.'

/** Whether this is the build for testers. It uses the staging environment of every external service. */
export const isStagingBuild = settings.BUNDLE_ID === 'com.zorvi.staging'
