import { recorded } from './entries'
import { watchRequests } from './watchRequests'

let isStarted = false

/** Keeps the latest requests of this run and their answers, for the developer menu. */
export const networkRecorder = {
  ...recorded,
  start(): void {
    if (!isStarted) watchRequests()
    isStarted = true
  },
}
