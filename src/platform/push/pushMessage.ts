import type { Notification, NotificationTrigger, PushNotificationTrigger } from 'expo-notifications'
import type { PushMessage } from './contract'

const isPushTrigger = (trigger: NotificationTrigger): trigger is PushNotificationTrigger =>
  trigger !== null && 'type' in trigger && trigger.type === 'push'

/** False for a notification that the app shows itself. */
export const isPush = ({ request }: Notification) => isPushTrigger(request.trigger)

const texts = (data: object = {}): Record<string, string> =>
  Object.fromEntries(Object.entries(data).filter(([, value]) => typeof value === 'string'))

export function toPushMessage({ request }: Notification): PushMessage {
  const { content, identifier, trigger } = request
  const { remoteMessage, payload } = isPushTrigger(trigger) ? trigger : {}
  const isVisible = remoteMessage
    ? remoteMessage.notification !== null
    : Boolean(content.title || content.body)
  return {
    messageId: remoteMessage?.messageId ?? identifier,
    notification: isVisible
      ? {
          title: content.title ?? undefined,
          body: content.body ?? undefined,
          ...(remoteMessage ? { android: {} } : { ios: {} }),
        }
      : undefined,
    data: texts(remoteMessage?.data ?? payload ?? content.data),
  }
}
