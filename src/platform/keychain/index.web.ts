import { openEncryptedStore } from '@/platform/keyValueStore'
import { readLaunchArguments } from '@/platform/launchArguments'
import { settings } from '@/platform/settings'
import type { Keychain } from './contract'

/** A file of its own: a logout empties the app's store and must leave the wallet's key where it is. */
const store = openEncryptedStore('keychain', settings.ENCRYPT_STORAGE)

export const keychain: Keychain = {
  // A browser has no screen lock to ask for; a test can play a phone without one.
  isAvailable: async () => readLaunchArguments().noScreenLockForTests !== 'true',
  services: async () => store.getAllKeys(),
  read: async service => store.get(service),
  write: async (service, password) => store.set(service, password),
  reset: async service => store.remove(service),
}
