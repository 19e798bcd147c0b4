import { device } from '@/platform/device'
import { pushMessages } from '@/platform/push'
import { zorviApi } from '@/services/api/zorviApi'
import { requestNotificationsPermission } from './notificationsPermission'

/** The address at which push messages reach this device; nothing when none do. */
export async function getDeviceToken(): Promise<string | undefined> {
  try {
    if (!(await pushMessages.isRegistered())) return undefined
    if (device.os === 'ios') await pushMessages.getApnsToken()
    return await pushMessages.getToken()
  } catch {
    return undefined
  }
}

async function send(path: string, token: string): Promise<void> {
  try {
    await zorviApi().post(path, { token })
  } catch {
    // The device is registered again at the next sign-in; a logout goes on without.
  }
}

export const registerDeviceToken = ({ token }: { token: string }) =>
  send('fcm/register-or-update-token', token)

/** Makes push messages reach the signed-in user on this device. */
export async function configurePushNotifications(): Promise<void> {
  const isRegistered = await pushMessages.isRegistered().catch(() => false)
  if (!isRegistered) requestNotificationsPermission()
  const token = await getDeviceToken()
  if (token) await registerDeviceToken({ token })
}

/** Ends the push messages to this device; before a logout. */
export async function deleteDeviceToken(): Promise<void> {
  const token = await getDeviceToken()
  if (token) await send('fcm/delete-token', token)
}
