import { createEmitter } from '@/platform/createEmitter'
import type { LocalNotification, LocalNotificationEvent, PushMessage } from './contract'

/** No message reaches a browser; tests hand them in here and look at what the app showed. */
export const browserMessages = {
  initial: undefined as PushMessage | undefined,
  background: (_message: PushMessage) => {},
  opened: createEmitter<PushMessage>(),
  received: createEmitter<PushMessage>(),
  localEvents: createEmitter<LocalNotificationEvent>(),
  shown: [] as LocalNotification[],
}
