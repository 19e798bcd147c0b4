import { beforeEach, expect, it, vi } from 'vitest'

vi.mock('../authApi')
vi.mock('@/platform/appRestart')
vi.mock('@/services/push/deviceToken')

const fails = async () => {
  throw new Error('no')
}
const never = () => new Promise<never>(() => {})

beforeEach(() => {
  // A closed store stays closed until the app restarts.
  vi.resetModules()
  vi.clearAllMocks()
  vi.useFakeTimers()
})

it.each<[string, () => Promise<never>]>([
  ['fails', fails],
  ['gets no response', never],
])('removes all data and restarts once, even if every step %s', async (_, failure) => {
  const { plainStore } = await import('@/platform/keyValueStore')
  const { secureStorage } = await import('@/services/storage/secureStorage')
  const { restartApp } = await import('@/platform/appRestart')
  const { deleteDeviceToken, giveUpToken } = await import('@/services/push/deviceToken')
  const { postLogoutUser } = await import('../authApi')
  const { googleSignIn } = await import('@/platform/googleSignIn')
  const { supportChat } = await import('@/platform/supportChat')
  const { logOut } = await import('./logOut')

  plainStore.set('paired', 'wallet')
  secureStorage.set('auth_token', 'token')
  vi.mocked(deleteDeviceToken).mockImplementation(failure)
  vi.mocked(postLogoutUser).mockImplementation(failure)
  vi.spyOn(googleSignIn, 'isSignedIn').mockImplementation(failure)
  vi.spyOn(supportChat, 'logout').mockImplementation(() => {
    throw new Error('no')
  })
  expect([plainStore, secureStorage].map(store => store.getAllKeys().length)).toEqual([1, 1])

  const leaving = Promise.all([logOut(), logOut()])
  await vi.advanceTimersByTimeAsync(15_000)
  await leaving
  expect([plainStore.getAllKeys(), secureStorage.getAllKeys()]).toEqual([[], []])
  expect(postLogoutUser).toHaveBeenCalledOnce()
  expect(giveUpToken).toHaveBeenCalledOnce()
  expect(restartApp).toHaveBeenCalledOnce()
  // A write of code that still runs comes too late.
  secureStorage.set('kyc-storage', 'the old customer')
  expect(secureStorage.getAllKeys()).toEqual([])
})
