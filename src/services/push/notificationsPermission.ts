import { notificationPermission } from '@/platform/push'

const NO_PROMPT_NEEDED = ['unavailable', 'granted']

async function promptWhenNeeded(isAtLaunch: boolean) {
  const status = await notificationPermission.status()
  if (NO_PROMPT_NEEDED.includes(status)) return
  // After a refusal for good, Android shows no prompt, but a request would still close the fingerprint dialog that is
  // open after a launch.
  if (status === 'refused' && isAtLaunch) return
  await notificationPermission.request(['alert', 'sound'])
}

/** Asks the user to allow notifications, unless that is already so. Doesn't wait for the user's decision. */
export function requestNotificationsPermission({ isAtLaunch = false } = {}): void {
  promptWhenNeeded(isAtLaunch).catch(() => {})
}
