export interface StatusBarControl {
  /** Of the whole app; on iPhones the navigators pass it to every screen. */
  setStyle(style: 'light-content' | 'dark-content'): void
  /** Android only, where no page reaches below the bar. */
  setBackgroundColor(colour: string): void
}
