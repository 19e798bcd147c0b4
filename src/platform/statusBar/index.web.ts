import type { StatusBarControl } from './contract'

/** A page has no status bar. */
export const statusBar: StatusBarControl = {
  setStyle: () => {},
  setBackgroundColor: () => {},
}
