import { getEnrolledLevelAsync, SecurityLevel } from 'expo-local-authentication'
import {
  ACCESSIBLE,
  getAllGenericPasswordServices,
  getGenericPassword,
  resetGenericPassword,
  setGenericPassword,
  STORAGE_TYPE,
} from 'react-native-keychain'
import type { Keychain } from './contract'

/**
 * Some Android phones lose the keys of their keystore during a system update. The library then creates a new key, which
 * cannot decrypt the old entries. A keystore that is locked or busy fails with other messages.
 */
const isKeyLost = (error: unknown) =>
  String((error as Error | undefined)?.message).includes('Authentication tag verification failed')

export const keychain: Keychain = {
  isAvailable: async () => (await getEnrolledLevelAsync()) !== SecurityLevel.NONE,
  services: () => getAllGenericPasswordServices(),

  async read(service) {
    try {
      const entry = await getGenericPassword({ service })
      return entry ? entry.password : undefined
    } catch (error) {
      if (isKeyLost(error)) return undefined
      throw error
    }
  },

  async write(service, password) {
    // The keychain also needs a user name, so the service's name is used for both. `WHEN_UNLOCKED_THIS_DEVICE_ONLY`
    // keeps the entry out of backups of the phone.
    const saved = await setGenericPassword(service, password, {
      service,
      accessible: ACCESSIBLE.WHEN_UNLOCKED_THIS_DEVICE_ONLY,
      storage: STORAGE_TYPE.AES_GCM_NO_AUTH,
    })
    if (!saved) throw new Error('The keychain did not take the entry')
  },

  async reset(service) {
    await resetGenericPassword({ service })
  },
}
