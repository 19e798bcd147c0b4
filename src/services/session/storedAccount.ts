import { secureStorage } from '@/services/storage/secureStorage'
import { LOCAL_STORAGE_KEYS } from '@/services/storage/storageKeys'

const { auth_token, user_email } = LOCAL_STORAGE_KEYS.secure

/** Somebody signed in on this device before: only the PIN is asked. */
export const hasStoredAccount = () => Boolean(secureStorage.get(auth_token) && secureStorage.get(user_email))
