import { settings } from '.'

/** The build that testers get: it talks to the staging side of every outside service. */
export const isStagingBuild = settings.BUNDLE_ID === 'com.zorvi.staging'
