import { Platform } from 'react-native'
import { settings } from '@/platform/settings'

/** On Android the server's id is given, and Google finds the app's own by its signature. */
export const googleClientId = Platform.OS === 'ios' ? settings.GSI_CLIENT_ID_IOS : settings.GSI_CLIENT_ID_WEB
