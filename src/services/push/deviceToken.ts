import { setBackgroundTimeout } from '@/platform/backgroundTimer'
import { openPlainStore } from '@/platform/keyValueStore'
import { withMemoryFallback } from '@/platform/keyValueStore/withMemoryFallback'
import { pushMessages } from '@/platform/push'
import { zorviApi } from '@/services/api/zorviApi'

/** In milliseconds. */
const RETRY_DELAY = 10_000

/** A separate store, because a logout closes the other ones. */
const store = withMemoryFallback(openPlainStore('push-storage'))
const OLD_TOKEN = 'hasOldToken'

/**
 * Stops all push messages to this device, even if the backend still has its token. Without a network this fails, and
 * `giveUpOldToken` tries again after the restart.
 */
export async function giveUpToken(): Promise<void> {
  store.set(OLD_TOKEN, 'true')
  await pushMessages.giveUpToken()
  store.remove(OLD_TOKEN)
}

const pause = () => new Promise<void>(resolve => setBackgroundTimeout(resolve, RETRY_DELAY))

async function retryGiveUp() {
  while (store.contains(OLD_TOKEN)) await giveUpToken().catch(pause)
}

let retries: Promise<void> | undefined

/**
 * Gives up the token that is left after a logout without a network. Otherwise the phone would still show the messages
 * of that customer. Resolves when no such token is left.
 */
export const giveUpOldToken = (): Promise<void> => (retries ??= retryGiveUp())

/** The token to which the backend sends push messages for this device. Undefined if the device can't receive any. */
export async function getDeviceToken(): Promise<string | undefined> {
  try {
    return await pushMessages.getToken()
  } catch {
    return undefined
  }
}

async function send(path: string, token: string): Promise<void> {
  try {
    await zorviApi().post(path, { token })
  } catch {
    // The next sign-in registers the device again. A logout must not fail because of this.
  }
}

export const registerDeviceToken = ({ token }: { token: string }) =>
  send('fcm/register-or-update-token', token)

/** Registers this device for the push messages of the signed-in user. */
export async function configurePushNotifications(): Promise<void> {
  // Otherwise this could register the old token, and lose it a moment later.
  await giveUpOldToken()
  const token = await getDeviceToken()
  if (token) await registerDeviceToken({ token })
}

/** Stops the push messages to this device. Call it before a logout, while the user's token is still valid. */
export async function deleteDeviceToken(): Promise<void> {
  const token = await getDeviceToken()
  if (token) await send('fcm/delete-token', token)
}
