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

export const keychain: Keychain = {
  isAvailable: async () => (await getEnrolledLevelAsync()) !== SecurityLevel.NONE,
  services: () => getAllGenericPasswordServices(),

  async read(service) {
    const entry = await getGenericPassword({ service })
    return entry ? entry.password : undefined
  },

  async write(service, password) {
    // The system wants a user name too. Nothing here leaves the phone with a backup of it.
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
