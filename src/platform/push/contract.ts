export interface PushMessage {
  messageId?: string
  /** The visible part. */
  notification?: {
    title?: string
    body?: string
    /** Present on the platform that the message came to. */
    android?: object
    ios?: object
  }
  data?: Record<string, string>
}

type MessageListener = (message: PushMessage) => void

export interface PushMessages {
  isRegistered(): Promise<boolean>
  /** iOS only, and there asked for before the other token. */
  getApnsToken(): Promise<string | undefined>
  getToken(): Promise<string | undefined>
  /** No message reaches this device any more, also when the backend has not heard of it. */
  giveUpToken(): Promise<void>
  /** Replaces the handler of messages that arrive while the app is away. */
  setBackgroundHandler(handler: MessageListener): void
  /** A message that the user opened while the app ran. */
  onOpened(listener: MessageListener): () => void
  /** The message whose opening launched the app. */
  getInitial(): Promise<PushMessage | undefined>
  /** Messages that arrive while the app is in front. */
  onMessage(listener: MessageListener): () => void
}

export interface NotificationPermission {
  status(): Promise<'unavailable' | 'granted' | 'denied' | 'undetermined'>
  request(kinds: ('alert' | 'sound' | 'badge')[]): Promise<void>
}

export interface NotificationChannel {
  id: string
  name: string
  importance: 'default' | 'high'
  badge: boolean
  sound: string
}

export interface LocalNotification {
  title: string
  body: string
  data: Record<string, string>
  android?: { channelId: string }
  ios?: { sound: string }
}

export interface LocalNotificationEvent {
  type: 'press' | 'dismissed'
  data: Record<string, string>
}

export interface LocalNotifications {
  /** Creates or changes a channel; only Android has them. */
  setChannel(channel: NotificationChannel): Promise<void>
  display(notification: LocalNotification): Promise<void>
  /** Takes every notification off the screen, those of push messages too. */
  dismissAll(): Promise<void>
  onForegroundEvent(listener: (event: LocalNotificationEvent) => void): () => void
}
