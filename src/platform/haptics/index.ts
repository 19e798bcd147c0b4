import { AndroidHaptics, ImpactFeedbackStyle, impactAsync, performAndroidHapticsAsync } from 'expo-haptics'
import { Platform } from 'react-native'

/** Plays a light vibration. On Android it plays only if the user has switched on touch feedback. */
export function lightImpact(): void {
  const played =
    Platform.OS === 'android'
      ? performAndroidHapticsAsync(AndroidHaptics.Clock_Tick)
      : impactAsync(ImpactFeedbackStyle.Light)
  played.catch(() => {})
}
