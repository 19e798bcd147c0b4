import { Platform, StatusBar } from 'react-native'
import type { StatusBarControl } from './contract'

const isAndroid = Platform.OS === 'android'

export const statusBar: StatusBarControl = {
  setStyle: style => StatusBar.setBarStyle(style),
  setTranslucent: on => isAndroid && StatusBar.setTranslucent(on),
  setBackgroundColor: colour => isAndroid && StatusBar.setBackgroundColor(colour),
}
