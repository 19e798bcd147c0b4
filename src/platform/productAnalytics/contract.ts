export type Properties = Record<string, unknown>

export interface AnalyticsClient {
  identify(id: string, properties: Properties): Promise<void>
  reloadFeatureFlags(): Promise<void>
  capture(name: string, properties?: Properties): Promise<void>
  screen(name: string): Promise<void>
  /**
   * Forgets the identified user, and deletes everything that the device stores about them. Nothing more is stored until
   * the app restarts.
   */
  reset(): Promise<void>
}
