export const SYNC_STATUS = {
  UP_TO_DATE: 0,
  UPDATE_INSTALLED: 1,
  UPDATE_IGNORED: 2,
  UNKNOWN_ERROR: 3,
  SYNC_IN_PROGRESS: 4,
  CHECKING_FOR_UPDATE: 5,
  AWAITING_USER_ACTION: 6,
  DOWNLOADING_PACKAGE: 7,
  INSTALLING_UPDATE: 8,
} as const

/** When a downloaded update starts to run. */
export type InstallMode = 'immediate' | 'onNextRestart' | 'onNextSuspend'

export interface SyncOptions {
  deploymentKey: string
  installMode: InstallMode
  mandatoryInstallMode: InstallMode
  /** Seconds in the background after which an update that waits for a suspension is applied. */
  minimumBackgroundDuration: number
  /** For services that offer a rolled-back update again. */
  rollbackRetryOptions?: { delayInHours: number; maxRetryAttempts: number }
}

export interface DownloadProgress {
  receivedBytes: number
  totalBytes: number
}

export type Synchronise = (
  options: SyncOptions,
  onStatus: (status: number) => void,
  onProgress: (progress: DownloadProgress) => void,
) => Promise<number>

export interface OtaUpdates {
  /** Whether a launch has to ask for a newer bundle before anything shows. */
  blocksLaunch: boolean
  /** Tells the service that the running bundle has started well. */
  notifyReady(): void
  /** Gives the final status, which the handler hears too. While one runs, a second answers SYNC_IN_PROGRESS. */
  sync: Synchronise
  checkForUpdate(deploymentKey: string): Promise<{ mandatory: boolean } | undefined>
  /** The update that runs, labelled like "v12"; nothing while the bundle from the store runs. */
  getUpdateMetadata(): Promise<{ label: string } | undefined>
  /** Forgets every downloaded update; fails where that is impossible. */
  clearUpdates(): Promise<void>
}
