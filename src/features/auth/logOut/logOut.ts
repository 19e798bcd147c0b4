import { restartApp } from '@/platform/appRestart'
import { errorReporter } from '@/platform/errorReporting'
import { googleSignIn } from '@/platform/googleSignIn'
import { otherTabs } from '@/platform/otherTabs'
import { forgetPictures } from '@/platform/pictureCache'
import { localNotifications } from '@/platform/push'
import { supportChat } from '@/platform/supportChat'
import { analytics } from '@/services/analytics/analytics'
import { logger } from '@/services/log/logger'
import { deleteDeviceToken, giveUpToken } from '@/services/push/deviceToken'
import { postLogoutUser } from '../authApi'
import { closeStores } from './closeStores'

/** The logout waits no longer than this for a server, in milliseconds. */
const TIMEOUT = 5000

type Step = () => unknown

/** Runs a step and ignores its failure, so that the next one always runs. */
async function attempt(step: Step) {
  try {
    await step()
  } catch (error) {
    void logger.recordError({ error })
  }
}

const withTimeout = (work: Promise<unknown>) =>
  Promise.race([work, new Promise(resolve => setTimeout(resolve, TIMEOUT))])

/** Removes data that would survive the restart. */
const cleanUpSteps: Step[] = [
  () => supportChat.logout(),
  () => analytics.resetAnalytics(),
  async () => {
    if (await googleSignIn.isSignedIn()) await googleSignIn.signOut()
  },
  giveUpToken,
  () => localNotifications.dismissAll(),
  () => errorReporter.identify(null),
  forgetPictures,
]

async function endSession(): Promise<void> {
  // The first request needs the access token, which `closeStores` deletes.
  await withTimeout(attempt(deleteDeviceToken))
  await withTimeout(attempt(postLogoutUser))
  closeStores()
  otherTabs.broadcastCustomer()
  await withTimeout(Promise.all(cleanUpSteps.map(attempt)))
  restartApp()
}

let logoutInProgress: Promise<void> | undefined

/**
 * Ends the session and removes all customer data from the device, except for the wallet's key in the keychain: without
 * it, money could be lost. It always ends with a restart. Repeated calls share one logout.
 */
export const logOut = (): Promise<void> => (logoutInProgress ??= endSession())
