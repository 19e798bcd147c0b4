import { pushBounded } from '@/platform/pushBounded'
import type { AnalyticsClient, Properties } from './contract'

/** What was sent in a build without an analytics project; tests and the developer menu read it. */
export const analyticsMemory = {
  user: undefined as { id: string; properties: Properties } | undefined,
  events: [] as { name: string; properties: Properties }[],
  screens: [] as string[],
}

export const memoryClient: AnalyticsClient = {
  async identify(id, properties) {
    analyticsMemory.user = { id, properties }
  },
  async reloadFeatureFlags() {},
  async capture(name, properties = {}) {
    pushBounded(analyticsMemory.events, { name, properties })
  },
  async screen(name) {
    pushBounded(analyticsMemory.screens, name)
  },
  async reset() {
    analyticsMemory.user = undefined
  },
}
