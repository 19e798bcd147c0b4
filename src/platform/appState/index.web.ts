import type { AppActivity, AppStateListener } from './contract'

/** Whether `simulateBackground` is running. */
let isInBackground = false

export const currentAppState = (): AppActivity =>
  isInBackground || globalThis.document?.visibilityState === 'hidden' ? 'background' : 'active'

/** Calls the listeners in the order in which they subscribed. */
export function onAppStateChange(listener: AppStateListener): () => void {
  const report = () => listener(currentAppState())
  globalThis.document?.addEventListener('visibilitychange', report)
  return () => globalThis.document?.removeEventListener('visibilitychange', report)
}

/**
 * Reports that the app is in the background until `visit` has finished, as when the user opens the settings of a phone.
 */
export async function simulateBackground(visit: () => Promise<unknown>): Promise<void> {
  const report = (next: boolean) => {
    isInBackground = next
    document.dispatchEvent(new Event('visibilitychange'))
  }
  report(true)
  await visit().finally(() => report(false))
}
