import { secureStorage } from '@/services/storage/secureStorage'
import { LOCAL_STORAGE_KEYS } from '@/services/storage/storageKeys'

const { auth_token, user_email } = LOCAL_STORAGE_KEYS.secure

/** Whether a login is stored on this device. Its user only has to enter the PIN. */
export const hasStoredAccount = () => Boolean(secureStorage.get(auth_token) && secureStorage.get(user_email))
