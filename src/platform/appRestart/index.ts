import { reloadAppAsync } from 'expo'

/** Runs the app's script again from its first line. */
export function restartApp(): void {
  void reloadAppAsync('Restart asked for by the app')
}
