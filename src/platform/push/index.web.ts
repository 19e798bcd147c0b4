import { pushBounded } from '@/platform/pushBounded'
import { browserMessages } from './browserMessages'
import type { LocalNotifications, NotificationPermission, PushMessages } from './contract'

export const pushMessages: PushMessages = {
  getToken: async () => undefined,
  giveUpToken: async () => {},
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
  async dismissAll() {
    browserMessages.shown.length = 0
  },
  onForegroundEvent: browserMessages.localEvents.subscribe,
}
