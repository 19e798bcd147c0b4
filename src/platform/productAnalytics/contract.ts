export type Properties = Record<string, unknown>

export interface AnalyticsClient {
  identify(id: string, properties: Properties): Promise<void>
  reloadFeatureFlags(): Promise<void>
  capture(name: string, properties?: Properties): Promise<void>
  screen(name: string): Promise<void>
  /** Forgets the identified user, with all that the device still keeps of them: nothing is written until the next start. */
  reset(): Promise<void>
}
