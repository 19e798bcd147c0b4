import { openPlainStore } from '@/platform/keyValueStore'
import { withMemoryFallback } from '@/platform/keyValueStore/withMemoryFallback'

/** Of its own: a logout closes the others before it restarts the app. */
const store = withMemoryFallback(openPlainStore('restart-storage'))
const MARK = 'restartedByApp'

/** The newest link that waits to be opened, empty when none does; nothing while no link has come. */
let newestLink: string | undefined

/** Without an address: one that opens nothing. */
export const markLinkReceived = (url = newestLink ?? '') => {
  newestLink = url
}

export const markLinkOpened = () => {
  newestLink = ''
}

/** Before the app restarts itself. What waits to be opened goes along; it may wait for a PIN or for the very update. */
export function markRestart(link = newestLink): void {
  if (link !== undefined) store.set(MARK, link)
}

export const unmarkRestart = () => store.remove(MARK)

/** The link to open in a run that began with a restart: the system would name the first one again. */
export function consumeRestartLink(): { link: string | null } | undefined {
  const link = store.get(MARK)
  unmarkRestart()
  return link === undefined ? undefined : { link: link || null }
}
