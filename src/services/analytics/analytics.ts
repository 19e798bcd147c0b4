import { device } from '@/platform/device'
import { analyticsClient } from '@/platform/productAnalytics'
import * as log from '@/services/log/logLines'
import { runningUpdateLabel } from '@/services/log/runningUpdate'

export interface Identity {
  id?: string
  email?: string
}

const versionWithCode = async () => `${device.readableVersion} - ${(await runningUpdateLabel()) ?? ''}`

/** Returns false if the id or the email is missing. */
export async function identifyToAnalytics({ id, email }: Identity): Promise<boolean> {
  if (!id || !email) return false
  await analyticsClient.identify(id, {
    email,
    app_version_with_code: await versionWithCode(),
    app_device_model: device.model,
  })
  await analyticsClient.reloadFeatureFlags()
  return true
}

export const analytics = {
  async identify(identity: Identity) {
    try {
      if (await identifyToAnalytics(identity)) return
      log.info(`[analytics identify] ${await versionWithCode()} - ${device.model}`)
    } catch (error) {
      log.error('[analytics identify error]', { error })
    }
  },

  captureEvent({ eventName, properties = {} }: { eventName: string; properties?: Record<string, unknown> }) {
    return analyticsClient.capture(eventName, properties)
  },

  async captureScreen({ screenName }: { screenName: string }) {
    try {
      await analyticsClient.screen(`${screenName}-viewed`)
    } catch (error) {
      log.error('[analytics captureScreen error]', { error })
    }
  },

  /** Forgets the user and all events that have not been sent yet. Restart the app afterwards. */
  resetAnalytics() {
    return analyticsClient.reset()
  },
}

export const useAnalytics = () => ({ analytics })
