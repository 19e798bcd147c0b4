import { Platform } from 'react-native'
import { settings } from '@/platform/settings'

/** On Android, the app passes the web client ID. Google recognises the Android app by its signature. */
export const googleClientId = Platform.OS === 'ios' ? settings.GSI_CLIENT_ID_IOS : settings.GSI_CLIENT_ID_WEB
