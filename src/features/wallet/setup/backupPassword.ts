import { secureStorage } from '@/services/storage/secureStorage'
import { LOCAL_STORAGE_KEYS } from '@/services/storage/storageKeys'

const KEY = LOCAL_STORAGE_KEYS.secure.magic_wallet_backup_password

/** The password under which the wallet was last backed up, as this device knows it. */
export const storedBackupPassword = {
  get: () => secureStorage.get(KEY) || undefined,
  set: (password: string) => secureStorage.set(KEY, password),
  remove: () => secureStorage.remove(KEY),
}
