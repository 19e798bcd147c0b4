import { beforeEach, expect, it, vi } from 'vitest'
import { restartApp } from '@/platform/appRestart'
import { googleSignIn } from '@/platform/googleSignIn'
import { plainStore } from '@/platform/keyValueStore'
import { supportChat } from '@/platform/supportChat'
import { deleteDeviceToken } from '@/services/push/deviceToken'
import { secureStorage } from '@/services/storage/secureStorage'
import { postLogoutUser } from '../authApi'

vi.mock('../authApi')
vi.mock('@/platform/appRestart')
vi.mock('@/services/push/deviceToken')

const fails = async () => {
  throw new Error('no')
}
const never = () => new Promise<never>(() => {})

beforeEach(() => {
  vi.useFakeTimers()
  vi.mocked(restartApp).mockClear()
})

it.each<[string, () => Promise<never>]>([
  ['refused', fails],
  ['not answered', never],
])('leaves nothing and restarts, also when every step is %s', async (_, trouble) => {
  plainStore.set('paired', 'wallet')
  secureStorage.set('auth_token', 'token')
  vi.mocked(deleteDeviceToken).mockImplementation(trouble)
  vi.mocked(postLogoutUser).mockImplementation(trouble)
  vi.spyOn(googleSignIn, 'isSignedIn').mockImplementation(trouble)
  vi.spyOn(supportChat, 'logout').mockImplementation(() => {
    throw new Error('no')
  })
  const { logOut } = await import('./logOut')

  const leaving = logOut()
  await vi.advanceTimersByTimeAsync(15_000)
  await leaving
  expect([plainStore.getAllKeys(), secureStorage.getAllKeys()]).toEqual([[], []])
  expect(restartApp).toHaveBeenCalledOnce()
  // What still ran comes too late.
  secureStorage.set('kyc-storage', 'the old customer')
  expect(secureStorage.getAllKeys()).toEqual([])
})
