import { reloadAppAsync } from 'expo'
import { Linking, Platform } from 'react-native'
import { whenActive } from '@/platform/appState/whenActive'
import { markLinkReceived, markRestart, unmarkRestart } from './restartLink'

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

/**
 * The same for a window that the phone has opened anew. Android restarts nothing before the window is in front, and
 * only the window knows there which link it was opened with. iOS tells the script that runs.
 */
export const restartForNewWindow = () =>
  whenActive(async () => {
    const link = Platform.OS === 'android' && (await Linking.getInitialURL().catch(() => null))
    if (link) markLinkReceived(link)
    await restartInto(reload)
  })
