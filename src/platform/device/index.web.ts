import Constants from 'expo-constants'
import { Platform } from 'react-native'
import { v4 as randomUuid } from 'uuid'
import { openEncryptedStore } from '@/platform/keyValueStore'
import { withMemoryFallback } from '@/platform/keyValueStore/withMemoryFallback'
import { settings } from '@/platform/settings'
import type { Device } from './contract'
import { regionCode } from './regionCode'

const UNIQUE_ID_KEY = 'device-id'

/** A separate store, because a logout clears the other ones, and the device must keep its ID. */
const store = withMemoryFallback(openEncryptedStore('device-storage', settings.ENCRYPT_STORAGE))

const version = Constants.expoConfig?.version ?? '0.0.0'

/** Returns the ID of this browser profile. The first call creates it. */
async function getUniqueId() {
  const existing = store.get(UNIQUE_ID_KEY)
  if (existing) return existing
  const id = randomUuid()
  store.set(UNIQUE_ID_KEY, id)
  return id
}

export const device: Device = {
  // Component tests can set the platform to "ios".
  os: Platform.OS === 'ios' ? 'ios' : 'android',
  version,
  readableVersion: `${version}.0`,
  model: 'Browser',
  getName: async () => 'Web browser',
  getUniqueId,
  isEmulator: async () => false,
  isFoldable: async () => false,
  details: async () => ({
    buildNumber: '0',
    bundleId: settings.BUNDLE_ID,
    manufacturer: navigator.vendor,
    systemVersion: navigator.userAgent,
  }),
  regionCode,
}
