import { recorded } from './entries'
import { watchRequests } from './watchRequests'

let isStarted = false

/** Records the latest requests and responses since the start of the app, for the developer menu. */
export const networkRecorder = {
  ...recorded,
  start(): void {
    if (!isStarted) watchRequests()
    isStarted = true
  },
}
