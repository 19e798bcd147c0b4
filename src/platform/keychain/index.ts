import { openEncryptedStore } from '@/platform/keyValueStore'
import { settings } from '@/platform/settings'
import type { Keychain } from './contract'
import { hasScreenLock } from './screenLock'

/** A file of its own: a logout empties the app's store and must leave the wallet's key where it is. */
const store = openEncryptedStore('keychain', settings.ENCRYPT_STORAGE)

export const keychain: Keychain = {
  isAvailable: hasScreenLock,
  services: async () => store.getAllKeys(),
  read: async service => store.get(service),
  write: async (service, password) => store.set(service, password),
  reset: async service => store.remove(service),
}
