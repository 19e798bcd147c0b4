import { secureStorage } from '@/services/storage/secureStorage'
import { LOCAL_STORAGE_KEYS } from '@/services/storage/storageKeys'
import type { LoginResponse } from '../authModel'

const { secure, insecure } = LOCAL_STORAGE_KEYS

/** What the device keeps of a login. */
export const storedLogin = {
  email: () => secureStorage.get(secure.user_email),
  pin: () => secureStorage.get(secure.AUTH_PIN),

  setEmail: (email: string) => secureStorage.set(secure.user_email, email),
  setPin: (pin: string) => secureStorage.set(secure.AUTH_PIN, pin),
  setTokens({ token, refreshToken }: LoginResponse) {
    secureStorage.set(secure.auth_token, token)
    secureStorage.set(secure.refresh_token, refreshToken)
  },
}

/** Time spent on a PIN screen is no time away: without this the app would ask for the PIN once more. */
export const forgetTimeAway = () => secureStorage.remove(insecure.last_backgrounded_at)
