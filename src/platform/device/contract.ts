export interface DeviceDetails {
  buildNumber: string
  bundleId: string
  manufacturer: string
  systemVersion: string
}

export interface Device {
  /** A browser counts as Android wherever the backend or a rule tells the two apart. */
  os: 'ios' | 'android'
  /** Version name, "1.17.0". */
  version: string
  /** Version name and build number. */
  readableVersion: string
  model: string
  /** The name its owner gave it; not always a text, and reading it may fail. */
  getName(): Promise<unknown>
  getUniqueId(): Promise<string>
  isEmulator(): Promise<boolean>
  /** Whether its screen folds, as far as the system tells. */
  isFoldable(): Promise<boolean>
  /** For problem reports. */
  details(): Promise<DeviceDetails>
  /** ISO 3166 alpha-2 code of the region that the device is set to. */
  regionCode(): string | undefined
}
