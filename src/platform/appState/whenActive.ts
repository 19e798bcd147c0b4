import { currentAppState, onAppStateChange } from '@/platform/appState'

/** Runs at once while the app is in front; else on the return, after everybody who already listens for it. */
export function whenActive(run: () => void): void {
  if (currentAppState() === 'active') return run()
  const stop = onAppStateChange(state => {
    if (state !== 'active') return
    stop()
    run()
  })
}
