import { notificationPermission } from '@/platform/push'

const NOTHING_TO_ASK = ['unavailable', 'granted']

async function askWhenNeeded() {
  const status = await notificationPermission.status()
  if (!NOTHING_TO_ASK.includes(status)) await notificationPermission.request(['alert', 'sound'])
}

/** Asks the user to allow notifications, unless that is already so. Doesn't wait for the user's decision. */
export function requestNotificationsPermission(): void {
  askWhenNeeded().catch(() => {})
}
