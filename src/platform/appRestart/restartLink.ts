import { openPlainStore } from '@/platform/keyValueStore'
import { withMemoryFallback } from '@/platform/keyValueStore/withMemoryFallback'

/** A separate store, because a logout closes the other ones before it restarts the app. */
const store = withMemoryFallback(openPlainStore('restart-storage'))
const MARK = 'restartedByApp'

/**
 * The newest link that has not been opened yet. It is empty after the link was opened, and undefined if no link has
 * arrived.
 */
let newestLink: string | undefined

/** Called without an address for a link that opens nothing. An older link that is still waiting is then kept. */
export const markLinkReceived = (url = newestLink ?? '') => {
  newestLink = url
}

export const markLinkOpened = () => {
  newestLink = ''
}

/**
 * Called before the app restarts itself. Stores the link that has not been opened yet. It may be waiting for the PIN,
 * or for the very update that causes the restart.
 */
export function markRestart(link = newestLink): void {
  if (link !== undefined) store.set(MARK, link)
}

export const unmarkRestart = () => store.remove(MARK)

/**
 * Returns the link to open if the app has restarted itself, otherwise undefined. After a restart, the system would
 * return the link of the first start again.
 */
export function consumeRestartLink(): { link: string | null } | undefined {
  const link = store.get(MARK)
  unmarkRestart()
  return link === undefined ? undefined : { link: link || null }
}
