export interface DeviceDetails {
  buildNumber: string
  bundleId: string
  manufacturer: string
  systemVersion: string
}

export interface Device {
  /** A browser reports "android", because the backend and some rules know only these two. */
  os: 'ios' | 'android'
  /** Version name, such as "1.17.0". */
  version: string
  /** Version name and build number. */
  readableVersion: string
  model: string
  /** The name that the owner gave the device. It is not always a string, and reading it can fail. */
  getName(): Promise<unknown>
  getUniqueId(): Promise<string>
  isEmulator(): Promise<boolean>
  /** Whether the device has a folding screen. Only Android reports this. */
  isFoldable(): Promise<boolean>
  /** Details for problem reports. */
  details(): Promise<DeviceDetails>
  /** ISO 3166 alpha-2 code of the region that the device is set to. */
  regionCode(): string | undefined
}
