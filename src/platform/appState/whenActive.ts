import { currentAppState, onAppStateChange } from '@/platform/appState'

/**
 * Calls `run` immediately if the app is in the foreground. Otherwise it calls `run` when the app returns there, after
 * all listeners that subscribed earlier.
 */
export function whenActive(run: () => void): void {
  if (currentAppState() === 'active') return run()
  const stop = onAppStateChange(state => {
    if (state !== 'active') return
    stop()
    run()
  })
}
