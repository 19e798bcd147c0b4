import type { AppActivity, AppStateListener } from './contract'

export const currentAppState = (): AppActivity =>
  globalThis.document?.visibilityState === 'hidden' ? 'background' : 'active'

/** Listeners hear of a change in the order in which they came. */
export function onAppStateChange(listener: AppStateListener): () => void {
  const report = () => listener(currentAppState())
  globalThis.document?.addEventListener('visibilitychange', report)
  return () => globalThis.document?.removeEventListener('visibilitychange', report)
}
