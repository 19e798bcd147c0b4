export interface Links {
  /** The address that launched the app, if one did. */
  getInitialURL(): Promise<string | null>
  /** Addresses that arrive while the app runs. */
  onUrl(listener: (url: string) => void): () => void
  /** Hands an address to the system: the default browser, or the app registered for it. */
  open(url: string): Promise<void>
}

export interface InAppBrowser {
  isAvailable(): Promise<boolean>
  /** Done when the user has come back, where the system tells. */
  open(url: string): Promise<void>
}
