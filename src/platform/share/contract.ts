export type ShareApp = 'whatsapp' | 'telegram'

export interface Share {
  /** Hands a message to one app. Rejects when it does not open. */
  toApp(app: ShareApp, message: string): Promise<void>
  /** Whether `toAny` works here: some browsers have no share sheet. */
  hasShareSheet: boolean
  /** The system's own list of apps. A browser also rejects when the user closes it. */
  toAny(title: string, message: string): Promise<void>
}
