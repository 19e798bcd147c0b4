import { reloadAppAsync } from 'expo'
import { plainStore } from '@/platform/keyValueStore'

const MARK = 'restartedByApp'

/** Runs the app's script again from its first line. */
export function restartApp(): void {
  plainStore.set(MARK, 'true')
  void reloadAppAsync('Restart asked for by the app')
}

/** Whether this run began with `restartApp`. Only the first question is answered. */
export function takeRestart(): boolean {
  const wasRestarted = plainStore.contains(MARK)
  plainStore.remove(MARK)
  return wasRestarted
}
