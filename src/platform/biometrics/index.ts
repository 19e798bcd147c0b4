import {
  authenticateAsync,
  getEnrolledLevelAsync,
  SecurityLevel,
  type LocalAuthenticationError,
} from 'expo-local-authentication'
import { whenActive } from '@/platform/appState/whenActive'
import type { Biometrics } from './contract'

/** The check ran, and the person did not pass or did not want to. */
const NOT_PASSED: LocalAuthenticationError[] = [
  'authentication_failed',
  'user_cancel',
  'user_fallback',
  'system_cancel',
  'app_cancel',
  'timeout',
]

export const biometrics: Biometrics = {
  isAvailable: async () => (await getEnrolledLevelAsync()) === SecurityLevel.BIOMETRIC_STRONG,

  async prompt(text) {
    // Android never answers a check that begins while the app is away, and then refuses every later one.
    await new Promise<void>(whenActive)
    const result = await authenticateAsync({
      promptMessage: text,
      biometricsSecurityLevel: 'strong',
      // The phone's passcode is no substitute, so the button that offers it goes too.
      disableDeviceFallback: true,
      fallbackLabel: '',
    })
    if (!result.success && !NOT_PASSED.includes(result.error)) {
      throw new Error(`The biometric check could not run: ${result.error}`)
    }
    return result.success
  },
}
