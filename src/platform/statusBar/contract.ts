export interface StatusBarControl {
  /** Sets the style for the whole app. On iOS the navigators pass it to every screen. */
  setStyle(style: 'light-content' | 'dark-content'): void
  /** Android only, where no page is drawn behind the status bar. */
  setBackgroundColor(colour: string): void
}
