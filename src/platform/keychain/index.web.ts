import { openEncryptedStore } from '@/platform/keyValueStore'
import { readLaunchArguments } from '@/platform/launchArguments'
import { settings } from '@/platform/settings'
import type { Keychain } from './contract'

/** A separate store, because a logout clears the app's store, but must keep the wallet's key. */
const store = openEncryptedStore('keychain', settings.ENCRYPT_STORAGE)

export const keychain: Keychain = {
  // A browser cannot check for a screen lock. A test can simulate a phone without one.
  isAvailable: async () => readLaunchArguments().noScreenLockForTests !== 'true',
  services: async () => store.getAllKeys(),
  read: async service => store.get(service),
  write: async (service, password) => store.set(service, password),
  reset: async service => store.remove(service),
}
