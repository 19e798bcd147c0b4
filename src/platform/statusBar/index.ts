import { StatusBar } from 'react-native'
import { statusBarGround } from '@/platform/systemBars/statusBarGround'
import type { StatusBarControl } from './contract'

export const statusBar: StatusBarControl = {
  setStyle: style => StatusBar.setBarStyle(style),
  setBackgroundColor: statusBarGround.set,
}
