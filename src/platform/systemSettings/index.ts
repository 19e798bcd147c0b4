import { Linking, Platform } from 'react-native'

const openPage = () =>
  Platform.OS === 'ios'
    ? Linking.openURL('App-Prefs:root=General')
    : Linking.sendIntent('android.settings.SECURITY_SETTINGS')

/** Opens the settings page from which a screen lock can be set, or the app's own where the phone gives no such way. */
export const openSecuritySettings = (): Promise<void> => openPage().catch(() => Linking.openSettings())

/** Opens the app's own page, where its permissions are given and taken. */
export const openAppSettings = (): Promise<void> => Linking.openSettings()
