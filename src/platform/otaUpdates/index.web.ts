import { SYNC_STATUS, type OtaUpdates } from './contract'
import { oneAtATime } from './oneAtATime'

export { SYNC_STATUS } from './contract'

/** A page always loads the newest bundle. */
export const otaUpdates: OtaUpdates = {
  blocksLaunch: false,
  notifyReady: () => {},
  sync: oneAtATime(async (_, onStatus) => {
    onStatus(SYNC_STATUS.CHECKING_FOR_UPDATE)
    return SYNC_STATUS.UP_TO_DATE
  }),
  isRestarting: () => false,
  checkForUpdate: async () => undefined,
  getUpdateMetadata: async () => undefined,
  clearUpdates: async () => {},
}
