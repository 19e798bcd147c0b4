import type { PostHog, PostHogOptions } from 'posthog-react-native'
import { openEncryptedStore } from '@/platform/keyValueStore'
import { settings } from '@/platform/settings'
import { stripQueryString } from '@/platform/stripQueryString'
import type { AnalyticsClient, Properties } from './contract'

type JsonProperties = Parameters<PostHog['capture']>[1]
type BeforeSend = Extract<PostHogOptions['before_send'], (...args: never[]) => unknown>

/**
 * The library adds the link that opened the app to its events. The query string can contain a secret, so it is removed.
 */
const withoutLinkQuery: BeforeSend = event => {
  const url = event.properties?.url
  return url ? { ...event, properties: { ...event.properties, url: stripQueryString(url) } } : event
}

const store = openEncryptedStore('analytics-storage', settings.ENCRYPT_STORAGE)

async function createClient(): Promise<PostHog> {
  const { PostHog: Client } = await import('posthog-react-native')
  return new Client(settings.PH_API_KEY, {
    host: settings.ANALYTICS_ADDRESS,
    captureAppLifecycleEvents: true,
    preloadFeatureFlags: true,
    before_send: withoutLinkQuery,
    customStorage: { getItem: key => store.get(key) ?? null, setItem: store.set },
  })
}

let client: Promise<PostHog> | undefined

/**
 * The first call creates the client, and later calls reuse it. If the library fails to load, the next call tries again.
 */
function getClient(): Promise<PostHog> {
  client ??= createClient().catch(error => {
    client = undefined
    throw error
  })
  return client
}

const asJson = (properties?: Properties) => properties as JsonProperties

export const serviceClient: AnalyticsClient = {
  identify: async (id, properties) => (await getClient()).identify(id, asJson(properties)),
  reloadFeatureFlags: async () => (await getClient()).reloadFeatureFlags(),
  capture: async (name, properties) => (await getClient()).capture(name, asJson(properties)),
  screen: async name => (await getClient()).screen(name),
  async reset() {
    // The store is closed first, because the library writes its reset only later, and would keep the events that it has
    // not sent.
    store.close()
    ;(await client)?.reset()
  },
}
