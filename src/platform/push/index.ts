import * as Notifications from 'expo-notifications'
import { Platform } from 'react-native'
import { currentAppState } from '@/platform/appState'
import type { LocalNotifications, NotificationPermission, PushMessage, PushMessages } from './contract'
import { isPush, toPushMessage } from './pushMessage'

// The app shows a message that arrives while it is in front itself, as a local notification.
Notifications.setNotificationHandler({
  handleNotification: async notification => {
    const show = !isPush(notification)
    return { shouldShowBanner: show, shouldShowList: show, shouldPlaySound: show, shouldSetBadge: show }
  },
})

const taken = new Set<string>()

/** An opening can be reported twice, as an event and as what launched the app: only the first one counts. */
function take({ notification }: Notifications.NotificationResponse): boolean {
  const { identifier } = notification.request
  if (taken.has(identifier)) return false
  taken.add(identifier)
  Notifications.clearLastNotificationResponse()
  return true
}

const onResponse = (
  isWanted: (notification: Notifications.Notification) => boolean,
  listener: (message: PushMessage) => void,
) => {
  const subscription = Notifications.addNotificationResponseReceivedListener(response => {
    const { notification } = response
    if (isWanted(notification) && take(response)) listener(toPushMessage(notification))
  })
  return () => subscription.remove()
}

const deviceToken = async () => String((await Notifications.getDevicePushTokenAsync()).data)

const isGranted = async () => (await Notifications.getPermissionsAsync()).granted

let backgroundHandler: (message: PushMessage) => void = () => {}

export const pushMessages: PushMessages = {
  isRegistered: isGranted,
  getApnsToken: async () => (Platform.OS === 'ios' ? deviceToken() : undefined),
  // On iOS the library knows only the system's own token, which the backend must accept.
  getToken: deviceToken,
  giveUpToken: () => Notifications.unregisterForNotificationsAsync(),
  setBackgroundHandler(handler) {
    backgroundHandler = handler
  },
  onOpened: listener => onResponse(isPush, listener),
  async getInitial() {
    const response = Notifications.getLastNotificationResponse()
    return response && take(response) ? toPushMessage(response.notification) : undefined
  },
  onMessage(listener) {
    const subscription = Notifications.addNotificationReceivedListener(notification => {
      if (!isPush(notification)) return
      const receive = currentAppState() === 'active' ? listener : backgroundHandler
      receive(toPushMessage(notification))
    })
    return () => subscription.remove()
  },
}

export const notificationPermission: NotificationPermission = {
  status: async () => (await Notifications.getPermissionsAsync()).status,
  async request(kinds) {
    await Notifications.requestPermissionsAsync({
      ios: {
        allowAlert: kinds.includes('alert'),
        allowSound: kinds.includes('sound'),
        allowBadge: kinds.includes('badge'),
      },
    })
  },
}

export const localNotifications: LocalNotifications = {
  async setChannel({ id, name, importance, badge, sound }) {
    const { HIGH, DEFAULT } = Notifications.AndroidImportance
    await Notifications.setNotificationChannelAsync(id, {
      name,
      importance: importance === 'high' ? HIGH : DEFAULT,
      showBadge: badge,
      // Any name is looked up among the app's own files; the system's sound is what a channel has without one.
      ...(sound !== 'default' && { sound }),
    })
  },
  async display({ title, body, data, android, ios }) {
    await Notifications.scheduleNotificationAsync({
      content: { title, body, data, sound: ios?.sound },
      trigger: android ? { channelId: android.channelId } : null,
    })
  },
  dismissAll: () => Notifications.dismissAllNotificationsAsync(),
  // The system does not tell when a notification is wiped away.
  onForegroundEvent: listener =>
    onResponse(
      notification => !isPush(notification),
      ({ data = {} }) => listener({ type: 'press', data }),
    ),
}
