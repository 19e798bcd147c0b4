import { restartApp } from '@/platform/appRestart'
import { otherTabs } from '@/platform/otherTabs'
import { analytics } from '@/services/analytics/analytics'
import { closeStores } from './closeStores'

/** In seconds. Later the stores may belong to the next customer already. */
const FRESH = 3

/** Somebody has logged out in another tab of the browser: this one must not go on with the next customer's tokens. */
export const followLogOut = () =>
  otherTabs.onLogOut(secondsAgo => {
    if (secondsAgo < FRESH) {
      closeStores()
      // It keeps a store of its own.
      analytics.resetAnalytics().catch(() => undefined)
    }
    restartApp()
  })
