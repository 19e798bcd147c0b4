import { useDeeplinkStore } from '@/services/links/deeplinkStore'
import { logger } from '@/services/log/logger'
import { replyMethodOf, type createPhantomClient, type PhantomReply } from './phantomClient'

interface Listener {
  onReply: (reply: PhantomReply) => void
  /** Phantom has replied to this client, but the reply can't be read. By default that is only logged. */
  onUnreadable?: () => void
}

/** Listens to Phantom's replies to one client. Returns a function that stops it. */
export function listenToPhantom(
  client: ReturnType<typeof createPhantomClient>,
  { onReply, onUnreadable }: Listener,
): () => void {
  async function handleLink(link: string) {
    const method = replyMethodOf(link)
    // The screen that sent this request reads the reply.
    if (method && !client.hasRequested(method)) return
    try {
      if (method) onReply(await client.read(link))
    } catch (error) {
      logger.error('Phantom Error', { error })
      // The reply may have been for another screen.
      if (client.isWaiting()) onUnreadable?.()
      return
    }
    // Clear the link, so that the same link counts again as a new reply.
    const { deeplinkUrl, setDeeplinkUrl } = useDeeplinkStore.getState()
    if (deeplinkUrl === link) setDeeplinkUrl(null)
  }

  // The same link can arrive twice: the first reply may have come while no screen waited for it.
  return useDeeplinkStore.subscribe(({ deeplinkUrl }) => {
    if (deeplinkUrl) void handleLink(deeplinkUrl)
  })
}
