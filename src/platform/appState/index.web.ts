import type { AppActivity, AppStateListener } from './contract'

/** Something that a phone shows outside of the app lies over it. */
let isAway = false

export const currentAppState = (): AppActivity =>
  isAway || globalThis.document?.visibilityState === 'hidden' ? 'background' : 'active'

/** Listeners hear of a change in the order in which they came. */
export function onAppStateChange(listener: AppStateListener): () => void {
  const report = () => listener(currentAppState())
  globalThis.document?.addEventListener('visibilitychange', report)
  return () => globalThis.document?.removeEventListener('visibilitychange', report)
}

/** Has the app hear that it was left and entered again, as around a visit to the system's settings. */
export async function simulateBackground(visit: () => Promise<unknown>): Promise<void> {
  const report = (away: boolean) => {
    isAway = away
    document.dispatchEvent(new Event('visibilitychange'))
  }
  report(true)
  await visit().finally(() => report(false))
}
