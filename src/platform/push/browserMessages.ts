import { createListeners } from '@/platform/listeners'
import type { LocalNotification, LocalNotificationEvent, PushMessage } from './contract'

/** No message reaches a browser; tests hand them in here and look at what the app showed. */
export const browserMessages = {
  initial: undefined as PushMessage | undefined,
  background: (_message: PushMessage) => {},
  opened: createListeners<PushMessage>(),
  received: createListeners<PushMessage>(),
  localEvents: createListeners<LocalNotificationEvent>(),
  shown: [] as LocalNotification[],
}
