import { Platform } from 'react-native'
import { CloudStorage, CloudStorageScope } from 'react-native-cloud-storage'
import { googleClientId } from '@/platform/googleSignIn/clientId'
import type { CloudFiles } from './contract'
import { openSandboxFiles } from './sandboxFiles'

export { isDirectoryNotFound } from './contract'

/**
 * The library's default timeout for Google is three seconds. On a slow connection, an existing file would then count as
 * missing.
 */
const GOOGLE_TIMEOUT = 60_000

const DOWNLOAD_TIMEOUT = 30_000
const POLL_INTERVAL = 250

const pause = (ms: number) => new Promise(resolve => setTimeout(resolve, ms))

/**
 * iCloud only starts a download, so this waits until the file has arrived. If it does not arrive in time, the caller's
 * next read fails because the file is missing.
 */
async function waitForDownload(storage: CloudStorage, path: string) {
  const deadline = Date.now() + DOWNLOAD_TIMEOUT
  while (Date.now() < deadline && !(await storage.exists(path))) {
    // Rejects until iCloud has told the phone that the file exists, which takes a while on a new phone.
    await storage.triggerSync(path).catch(() => {})
    await pause(POLL_INTERVAL)
  }
}

/** Opens iCloud on iOS, and Google Drive elsewhere. Each returned object keeps its own access token. */
export function openCloudFiles(): CloudFiles {
  const isICloud = Platform.OS === 'ios'
  // Without this ID only test accounts can sign in, and they have no Google Drive.
  if (!isICloud && !googleClientId) return openSandboxFiles()
  const storage = new CloudStorage(undefined, { scope: CloudStorageScope.AppData })
  return {
    provider: storage.getProvider(),
    isAvailable: () => storage.isCloudAvailable(),
    setAccessToken: accessToken => storage.setProviderOptions({ accessToken, timeout: GOOGLE_TIMEOUT }),
    listFolder: path => storage.readdir(path),
    exists: path => storage.exists(path),
    makeFolder: path => storage.mkdir(path),
    writeText: (path, text) => storage.writeFile(path, text),
    fileStatus: path => storage.stat(path),
    // Files in Google Drive can be read without a download.
    download: async path => (isICloud ? waitForDownload(storage, path) : undefined),
    readText: path => storage.readFile(path),
  }
}
