import { useDeeplinkStore } from '@/services/links/deeplinkStore'
import { logger } from '@/services/log/logger'
import { replyMethodOf, type createPhantomClient, type PhantomReply } from './phantomClient'

interface Listener {
  onReply: (reply: PhantomReply) => void
  /** An answer to this line that cannot be read. */
  onUnreadable: () => void
}

/** Hears what Phantom answers to one line. Gives back how to stop. */
export function listenToPhantom(
  line: ReturnType<typeof createPhantomClient>,
  { onReply, onUnreadable }: Listener,
): () => void {
  async function take(link: string) {
    const method = replyMethodOf(link)
    // Left to the screen that has asked.
    if (method && !line.hasAsked(method)) return
    try {
      if (method) onReply(await line.read(link))
    } catch (error) {
      logger.error('Phantom Error', { error })
      // Another screen may have been meant.
      if (line.isWaiting()) onUnreadable()
    }
    // So that the same answer counts a second time.
    const { deeplinkUrl, setDeeplinkUrl } = useDeeplinkStore.getState()
    if (deeplinkUrl === link) setDeeplinkUrl(null)
  }

  // The same link again is another answer: the first may have come while no screen waited for it.
  return useDeeplinkStore.subscribe(({ deeplinkUrl }) => {
    if (deeplinkUrl) void take(deeplinkUrl)
  })
}
