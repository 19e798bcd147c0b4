import { onAppStateChange } from '@/platform/appState'

/** Restarts the app when it returns to the foreground after at least this many seconds in the background. */
export function restartAfterSuspension(seconds: number, restart: () => Promise<void>): void {
  let leftAt: number | undefined
  onAppStateChange(state => {
    if (state === 'background') leftAt = Date.now()
    if (state !== 'active' || leftAt === undefined) return
    if (Date.now() - leftAt >= seconds * 1000) void restart()
    leftAt = undefined
  })
}
