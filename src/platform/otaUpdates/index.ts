import * as Updates from 'expo-updates'
import { restartInto } from '@/platform/appRestart'
import { SYNC_STATUS, type DownloadProgress, type OtaUpdates, type Synchronise } from './contract'
import { oneAtATime } from './oneAtATime'
import { restartAfterSuspension } from './restartAfterSuspension'

export { SYNC_STATUS } from './contract'

/** What the service may write into an update's metadata. */
interface UpdateMetadata {
  label?: string
  mandatory?: boolean | string
}

const metadataOf = (manifest: object): UpdateMetadata =>
  (manifest as { metadata?: UpdateMetadata }).metadata ?? {}

/** The update that is being downloaded: asking the service again would disturb the download. */
let pending: { mandatory: boolean } | undefined

async function checkForUpdate(deploymentKey: string) {
  if (pending) return pending
  if (!Updates.isEnabled) return undefined
  await Updates.setExtraParamAsync('deployment-key', deploymentKey || null)
  const answer = await Updates.checkForUpdateAsync()
  if (!answer.isAvailable) return undefined
  return { mandatory: String(metadataOf(answer.manifest).mandatory) === 'true' }
}

async function download(onProgress: (progress: DownloadProgress) => void) {
  // The library knows only how much of the whole has come: reported as so many of a hundred.
  const subscription = Updates.addUpdatesStateChangeListener(({ context }) =>
    onProgress({ receivedBytes: Math.round(context.downloadProgress * 100), totalBytes: 100 }),
  )
  try {
    await Updates.fetchUpdateAsync()
  } finally {
    subscription.remove()
  }
}

const synchronise: Synchronise = async (options, onStatus, onProgress) => {
  onStatus(SYNC_STATUS.CHECKING_FOR_UPDATE)
  const update = await checkForUpdate(options.deploymentKey)
  if (!update) return SYNC_STATUS.UP_TO_DATE

  pending = update
  try {
    onStatus(SYNC_STATUS.DOWNLOADING_PACKAGE)
    await download(onProgress)
  } finally {
    pending = undefined
  }

  onStatus(SYNC_STATUS.INSTALLING_UPDATE)
  const mode = update.mandatory ? options.mandatoryInstallMode : options.installMode
  const restart = () => restartInto(() => Updates.reloadAsync())
  if (mode === 'immediate') await restart()
  if (mode === 'onNextSuspend') restartAfterSuspension(options.minimumBackgroundDuration, restart)
  return SYNC_STATUS.UPDATE_INSTALLED
}

/** Development builds have no updates and answer "up to date". */
export const otaUpdates: OtaUpdates = {
  blocksLaunch: true,
  // The library notices a good start by itself, and goes back to the last good bundle after a bad one.
  notifyReady: () => {},
  sync: oneAtATime(synchronise),
  checkForUpdate,
  async getUpdateMetadata() {
    if (Updates.isEmbeddedLaunch || !Updates.updateId) return undefined
    return { label: metadataOf(Updates.manifest).label ?? `v${Updates.updateId}` }
  },
  async clearUpdates() {
    if (Updates.isEnabled && !Updates.isEmbeddedLaunch) {
      throw new Error('This build cannot remove an installed update')
    }
  },
}
