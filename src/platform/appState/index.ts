import { AppState, type AppStateStatus } from 'react-native'
import type { AppActivity, AppStateListener } from './contract'

const toAppActivity = (status: AppStateStatus): AppActivity =>
  status === 'active' || status === 'inactive' ? status : 'background'

export const currentAppState = (): AppActivity => toAppActivity(AppState.currentState)

/** Calls the listeners in the order in which they subscribed. */
export function onAppStateChange(listener: AppStateListener): () => void {
  const subscription = AppState.addEventListener('change', status => listener(toAppActivity(status)))
  return () => subscription.remove()
}
