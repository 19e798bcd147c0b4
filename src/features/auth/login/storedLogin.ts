import { currentAppState } from '@/platform/appState'
import { secureStorage } from '@/services/storage/secureStorage'
import { LOCAL_STORAGE_KEYS } from '@/services/storage/storageKeys'
import type { LoginResponse } from '../authModel'

const { secure, insecure } = LOCAL_STORAGE_KEYS

/** The parts of a login that the device stores. */
export const storedLogin = {
  email: () => secureStorage.get(secure.user_email),
  pin: () => secureStorage.get(secure.AUTH_PIN),
  token: () => secureStorage.get(secure.auth_token),

  setEmail: (email: string) => secureStorage.set(secure.user_email, email),
  setPin: (pin: string) => secureStorage.set(secure.AUTH_PIN, pin),
  setTokens({ token, refreshToken }: LoginResponse) {
    secureStorage.set(secure.auth_token, token)
    secureStorage.set(secure.refresh_token, refreshToken)
  },
}

/**
 * Time on a PIN screen doesn't count as time in the background; otherwise the app would ask for the PIN once more. If
 * the app is in the background now, the time starts now.
 */
export function resetBackgroundedAt() {
  const { last_backgrounded_at } = insecure
  if (currentAppState() === 'active') secureStorage.remove(last_backgrounded_at)
  else secureStorage.set(last_backgrounded_at, String(Date.now()))
}
