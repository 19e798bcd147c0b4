import { expect, test, vi } from 'vitest'

const events = vi.hoisted((): string[] => [])
vi.mock('@/services/api/zorviApi', () => ({
  zorviApi: () => ({
    post: async (path: string, { token }: { token: string }) => void events.push(`${path} ${token}`),
  }),
}))

/** A phone whose network can be switched off. It gets a new token after it has given up the old one. */
function connectPhone() {
  const phone = { isOnline: true, token: 1 }
  return {
    phone,
    /** Loads the app's modules again, as a restart does. */
    async start() {
      vi.resetModules()
      const { pushMessages } = await import('@/platform/push')
      vi.spyOn(pushMessages, 'getToken').mockImplementation(async () => `token ${phone.token}`)
      vi.spyOn(pushMessages, 'giveUpToken').mockImplementation(async () => {
        await new Promise(resolve => setTimeout(resolve, 1000))
        if (!phone.isOnline) throw new Error('SERVICE_NOT_AVAILABLE')
        events.push(`gave up token ${phone.token}`)
        phone.token++
      })
      return import('./deviceToken')
    },
  }
}

test('a token that a logout could not give up is gone before the next login registers one', async () => {
  vi.useFakeTimers()
  const { phone, start } = connectPhone()
  phone.isOnline = false
  const loggedOut = expect((await start()).giveUpToken()).rejects.toThrow('SERVICE_NOT_AVAILABLE')
  await vi.advanceTimersByTimeAsync(1000)
  await loggedOut

  const restarted = await start()
  void restarted.giveUpOldToken()
  await vi.advanceTimersByTimeAsync(5000)
  phone.isOnline = true
  void restarted.configurePushNotifications()
  await vi.advanceTimersByTimeAsync(60_000)
  expect(events).toEqual(['gave up token 1', 'fcm/register-or-update-token token 2'])

  // The next start leaves the new token alone.
  void (await start()).giveUpOldToken()
  await vi.advanceTimersByTimeAsync(60_000)
  expect(events).toHaveLength(2)
})
