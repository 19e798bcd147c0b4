import { pushBounded } from '@/platform/pushBounded'
import { browserMessages } from './browserMessages'
import type { LocalNotifications, NotificationPermission, PushMessages } from './contract'

export const pushMessages: PushMessages = {
  isRegistered: async () => false,
  getApnsToken: async () => undefined,
  getToken: async () => undefined,
  setBackgroundHandler(handler) {
    browserMessages.background = handler
  },
  onOpened: browserMessages.opened.subscribe,
  getInitial: async () => browserMessages.initial,
  onMessage: browserMessages.received.subscribe,
}

export const notificationPermission: NotificationPermission = {
  status: async () => 'unavailable',
  request: async () => {},
}

export const localNotifications: LocalNotifications = {
  setChannel: async () => {},
  display: async notification => pushBounded(browserMessages.shown, notification),
  onForegroundEvent: browserMessages.localEvents.subscribe,
}
