import { AppState, type AppStateStatus } from 'react-native'
import type { AppActivity, AppStateListener } from './contract'

const known = (status: AppStateStatus): AppActivity =>
  status === 'active' || status === 'inactive' ? status : 'background'

export const currentAppState = (): AppActivity => known(AppState.currentState)

/** Calls the listeners in the order in which they subscribed. */
export function onAppStateChange(listener: AppStateListener): () => void {
  const subscription = AppState.addEventListener('change', status => listener(known(status)))
  return () => subscription.remove()
}
