import { AndroidHaptics, ImpactFeedbackStyle, impactAsync, performAndroidHapticsAsync } from 'expo-haptics'
import { Platform } from 'react-native'

/**
 * Plays a light vibration. On Android it plays only if the user has switched on touch feedback. There, a phone without
 * a haptic engine vibrates for a moment instead. It would do nothing for `Clock_Tick`.
 */
export function lightImpact(): void {
  const played =
    Platform.OS === 'android'
      ? performAndroidHapticsAsync(AndroidHaptics.Context_Click)
      : impactAsync(ImpactFeedbackStyle.Light)
  played.catch(() => {})
}
