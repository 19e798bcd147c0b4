import { Linking, Platform } from 'react-native'

/** Opens the settings page from which a screen lock can be set. */
export async function openSecuritySettings(): Promise<void> {
  if (Platform.OS === 'ios') await Linking.openURL('App-Prefs:root=General')
  else await Linking.sendIntent('android.settings.SECURITY_SETTINGS')
}
