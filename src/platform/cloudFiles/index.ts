import { Platform } from 'react-native'
import { CloudStorage, CloudStorageScope } from 'react-native-cloud-storage'
import { googleClientId } from '@/platform/googleSignIn/clientId'
import type { CloudFiles } from './contract'
import { openSandboxFiles } from './sandboxFiles'

export { isDirectoryNotFound } from './contract'

/** iCloud on iOS, Google Drive elsewhere. Each handle keeps its own access token. */
export function openCloudFiles(): CloudFiles {
  // A test account has no drive at Google.
  if (Platform.OS !== 'ios' && !googleClientId) return openSandboxFiles()
  const storage = new CloudStorage(undefined, { scope: CloudStorageScope.AppData })
  return {
    provider: storage.getProvider(),
    isAvailable: () => storage.isCloudAvailable(),
    setAccessToken: accessToken => storage.setProviderOptions({ accessToken }),
    listFolder: path => storage.readdir(path),
    exists: path => storage.exists(path),
    makeFolder: path => storage.mkdir(path),
    writeText: (path, text) => storage.writeFile(path, text),
    fileStatus: path => storage.stat(path),
    download: path => storage.triggerSync(path),
    readText: path => storage.readFile(path),
  }
}
