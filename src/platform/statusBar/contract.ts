export interface StatusBarControl {
  setStyle(style: 'light-content' | 'dark-content'): void
  /** Android only: whether the page reaches below the bar. */
  setTranslucent(on: boolean): void
  /** Android only. */
  setBackgroundColor(colour: string): void
}
