import { SYNC_STATUS, type Synchronise } from './contract'

/** A second call during the first one returns SYNC_IN_PROGRESS. Also passes the final status to `onStatus`. */
export function oneAtATime(synchronise: Synchronise): Synchronise {
  let isRunning = false

  return async (options, onStatus, onProgress) => {
    if (isRunning) {
      onStatus(SYNC_STATUS.SYNC_IN_PROGRESS)
      return SYNC_STATUS.SYNC_IN_PROGRESS
    }
    isRunning = true
    try {
      const last = await synchronise(options, onStatus, onProgress)
      onStatus(last)
      return last
    } finally {
      isRunning = false
    }
  }
}
