import { reloadAppAsync } from 'expo'
import { markRestart, unmarkRestart } from './restartLink'

/** Runs the app's script again from its first line, and opens no link again. */
export function restartApp(): void {
  markRestart('')
  void reloadAppAsync('Restart asked for by the app')
}

/** The same into an update that has been installed. A link that has not opened yet opens there. */
export async function restartInto(reload: () => Promise<void>): Promise<void> {
  markRestart()
  try {
    await reload()
  } catch (error) {
    unmarkRestart()
    throw error
  }
}
