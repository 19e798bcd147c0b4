export type Properties = Record<string, unknown>

export interface AnalyticsClient {
  identify(id: string, properties: Properties): Promise<void>
  reloadFeatureFlags(): Promise<void>
  capture(name: string, properties?: Properties): Promise<void>
  screen(name: string): Promise<void>
  /** Forgets the identified user. */
  reset(): Promise<void>
}
