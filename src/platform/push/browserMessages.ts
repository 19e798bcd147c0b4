import { createEmitter } from '@/platform/createEmitter'
import type { LocalNotification, LocalNotificationEvent, PushMessage } from './contract'

/** Browsers receive no push messages. Tests emit them here, and check which notifications the app has shown. */
export const browserMessages = {
  initial: undefined as PushMessage | undefined,
  background: (_message: PushMessage) => {},
  opened: createEmitter<PushMessage>(),
  received: createEmitter<PushMessage>(),
  localEvents: createEmitter<LocalNotificationEvent>(),
  shown: [] as LocalNotification[],
}
