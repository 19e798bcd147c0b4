import { StatusBar } from 'react-native'
import { statusBarBackground } from '@/platform/systemBars/statusBarBackground'
import type { StatusBarControl } from './contract'

export const statusBar: StatusBarControl = {
  setStyle: style => StatusBar.setBarStyle(style),
  setBackgroundColor: statusBarBackground.set,
}
