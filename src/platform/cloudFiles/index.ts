import { Platform } from 'react-native'
import { CloudStorage, CloudStorageScope } from 'react-native-cloud-storage'
import { googleClientId } from '@/platform/googleSignIn/clientId'
import type { CloudFiles } from './contract'
import { openSandboxFiles } from './sandboxFiles'

export { isDirectoryNotFound } from './contract'

/** By itself the library gives Google three seconds: on a slow line a good file would count as missing. */
const GOOGLE_ANSWERS_WITHIN = 60_000

const ARRIVES_WITHIN = 30_000
const LOOK_EVERY = 250

const pause = (ms: number) => new Promise(resolve => setTimeout(resolve, ms))

/** iCloud only promises to bring a file. Whoever reads one that does not come is told that it is missing. */
async function bring(storage: CloudStorage, path: string) {
  const limit = Date.now() + ARRIVES_WITHIN
  while (Date.now() < limit && !(await storage.exists(path))) {
    // Refused until iCloud has told the phone of the file, which a new one waits for.
    await storage.triggerSync(path).catch(() => {})
    await pause(LOOK_EVERY)
  }
}

/** iCloud on iOS, Google Drive elsewhere. Each handle keeps its own access token. */
export function openCloudFiles(): CloudFiles {
  const isICloud = Platform.OS === 'ios'
  // A test account has no drive at Google.
  if (!isICloud && !googleClientId) return openSandboxFiles()
  const storage = new CloudStorage(undefined, { scope: CloudStorageScope.AppData })
  return {
    provider: storage.getProvider(),
    isAvailable: () => storage.isCloudAvailable(),
    setAccessToken: accessToken =>
      storage.setProviderOptions({ accessToken, timeout: GOOGLE_ANSWERS_WITHIN }),
    listFolder: path => storage.readdir(path),
    exists: path => storage.exists(path),
    makeFolder: path => storage.mkdir(path),
    writeText: (path, text) => storage.writeFile(path, text),
    fileStatus: path => storage.stat(path),
    // Google's files are read where they lie.
    download: async path => (isICloud ? bring(storage, path) : undefined),
    readText: path => storage.readFile(path),
  }
}
