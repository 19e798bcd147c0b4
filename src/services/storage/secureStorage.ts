import { openEncryptedStore } from '@/platform/keyValueStore'
import { settings } from '@/platform/settings'

/** Everything the app keeps on the device between launches. Opened before the first screen is drawn. */
export const secureStorage = openEncryptedStore('secure-storage', settings.ENCRYPT_STORAGE)
