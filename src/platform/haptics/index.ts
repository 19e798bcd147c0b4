import { AndroidHaptics, ImpactFeedbackStyle, impactAsync, performAndroidHapticsAsync } from 'expo-haptics'
import { Platform } from 'react-native'

/** A light tick under the finger. Android gives it only to those who have touch feedback switched on. */
export function lightImpact(): void {
  const played =
    Platform.OS === 'android'
      ? performAndroidHapticsAsync(AndroidHaptics.Clock_Tick)
      : impactAsync(ImpactFeedbackStyle.Light)
  played.catch(() => {})
}
