/** Failures carry one of these codes; the cloud libraries of phones use the same ones. */
export const CLOUD_ERROR_CODES = {
  fileNotFound: 'ERR_FILE_NOT_FOUND',
  directoryNotFound: 'ERR_DIRECTORY_NOT_FOUND',
  signedOut: 'ERR_AUTHENTICATION_FAILED',
  unknown: 'ERR_UNKNOWN',
} as const

/** The user's own cloud drive, in the part that only this app sees. Paths begin with a slash. */
export interface CloudFiles {
  provider: 'icloud' | 'googledrive'
  isAvailable(): Promise<boolean>
  /** Google Drive only: the access token of the signed-in account. */
  setAccessToken(accessToken: string): void
  listFolder(path: string): Promise<string[]>
  exists(path: string): Promise<boolean>
  makeFolder(path: string): Promise<void>
  /** Writes UTF-8 and replaces what was there. */
  writeText(path: string, text: string): Promise<void>
  /** Rejects when there is no such file. The size is in bytes. */
  fileStatus(path: string): Promise<{ size: number }>
  /** Brings a file that so far lies only in the cloud to the device, so that it can be read. */
  download(path: string): Promise<void>
  readText(path: string): Promise<string>
}

export const isDirectoryNotFound = (error: unknown): boolean =>
  (error as { code?: unknown } | undefined)?.code === CLOUD_ERROR_CODES.directoryNotFound
