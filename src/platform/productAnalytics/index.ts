import { settings } from '@/platform/settings'
import type { AnalyticsClient } from './contract'
import { serviceClient } from './serviceClient'

/** For a build without an analytics project. */
const silentClient: AnalyticsClient = {
  async identify() {},
  async reloadFeatureFlags() {},
  async capture() {},
  async screen() {},
  async reset() {},
}

export const analyticsClient: AnalyticsClient = settings.PH_API_KEY ? serviceClient : silentClient
