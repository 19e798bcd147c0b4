import {
  authenticateAsync,
  getEnrolledLevelAsync,
  SecurityLevel,
  type LocalAuthenticationError,
} from 'expo-local-authentication'
import { whenActive } from '@/platform/appState/whenActive'
import type { Biometrics } from './contract'

/** These errors mean that the check ran, but the user cancelled it or was not recognised. */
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
    // If a check starts in the background, Android never returns a result, and refuses every later check.
    await new Promise<void>(whenActive)
    const result = await authenticateAsync({
      promptMessage: text,
      biometricsSecurityLevel: 'strong',
      // The phone's passcode must not replace the biometric check, so the button for it is hidden too.
      disableDeviceFallback: true,
      fallbackLabel: '',
    })
    if (!result.success && !NOT_PASSED.includes(result.error)) {
      throw new Error(`The biometric check could not run: ${result.error}`)
    }
    return result.success
  },
}
