export interface StatusBarControl {
  setStyle(style: 'light-content' | 'dark-content'): void
  /** Android only, where no page reaches below the bar. */
  setBackgroundColor(colour: string): void
}
