import type { StatusBarControl } from './contract'
import { screenBarStyle } from './screenBarStyle'

export const statusBar: StatusBarControl = {
  setStyle: style => screenBarStyle.set(style === 'light-content' ? 'light' : 'dark'),
  setBackgroundColor: () => {},
}
