import type { Notification, NotificationRequest } from 'expo-notifications'
import { expect, test } from 'vitest'
import { isPush, toPushMessage } from './pushMessage'

const link = { universal_link: 'https://app.zorvi.test/kyc?status=RETRY' }

const notification = (request: object) =>
  ({ date: 0, request: { identifier: 'id-1', ...request } as NotificationRequest }) as Notification

const fromFirebase = (visible: object | null) =>
  notification({
    content: { title: 'Hi', body: null, data: {} },
    trigger: { type: 'push', remoteMessage: { messageId: 'm-1', notification: visible, data: link } },
  })

test.each([
  [
    'Android',
    fromFirebase({ title: 'Hi' }),
    { messageId: 'm-1', notification: { title: 'Hi', android: {} }, data: link },
  ],
  ['Android, without a visible part', fromFirebase(null), { messageId: 'm-1', data: link }],
  [
    'iOS, where the link stands beside the system part',
    notification({
      content: { title: 'Hi', body: 'There', data: {} },
      trigger: { type: 'push', payload: { aps: { alert: {} }, ...link } },
    }),
    { messageId: 'id-1', notification: { title: 'Hi', body: 'There', ios: {} }, data: link },
  ],
])('reads a push message of %s', (_, given, expected) => {
  expect(isPush(given)).toBe(true)
  expect(toPushMessage(given)).toEqual(expected)
})

test('a notification of our own is no push message, and keeps its link', () => {
  const own = notification({ content: { title: 'Hi', body: '', data: link }, trigger: null })
  expect(isPush(own)).toBe(false)
  expect(toPushMessage(own).data).toEqual(link)
})
