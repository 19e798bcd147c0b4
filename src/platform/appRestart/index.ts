import { reloadAppAsync } from 'expo'
import { markRestart, unmarkRestart } from './restartLink'

const reload = () => reloadAppAsync('Restart asked for by the app')

/** Runs the app's script again from its first line, and opens no link again. */
export function restartApp(): void {
  markRestart('')
  void reload()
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

/** The same for a window that the phone has opened anew, perhaps with a link. */
export const restartForNewWindow = () => void restartInto(reload)
