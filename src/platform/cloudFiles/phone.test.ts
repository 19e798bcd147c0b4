import { afterEach, expect, it, vi } from 'vitest'

const storage = vi.hoisted(() => ({
  getProvider: () => 'icloud',
  triggerSync: vi.fn(async () => {}),
  exists: vi.fn(async () => false),
}))
vi.mock('react-native', () => ({ Platform: { OS: 'ios' } }))
vi.mock('react-native-cloud-storage', () => ({
  CloudStorage: function CloudStorage() {
    return storage
  },
  CloudStorageScope: {},
}))
vi.mock('./sandboxFiles', () => ({}))
vi.mock('@/platform/googleSignIn/clientId', () => ({}))

// Tests import the browser version by default. This imports the version for phones.
const { openCloudFiles } = await vi.importActual<typeof import('.')>('./index.ts')

afterEach(() => vi.useRealTimers())

it('waits until iCloud has downloaded a file, but not forever', async () => {
  vi.useFakeTimers()
  const onFinished = vi.fn()
  storage.triggerSync.mockRejectedValue(new Error('File not downloadable at path /file'))
  void openCloudFiles().download('/file').then(onFinished)
  await vi.advanceTimersByTimeAsync(2000)
  storage.triggerSync.mockReset()
  await vi.advanceTimersByTimeAsync(2000)
  expect(storage.triggerSync).toHaveBeenCalledWith('/file')
  expect(onFinished).not.toHaveBeenCalled()
  storage.exists.mockResolvedValueOnce(true)
  await vi.advanceTimersByTimeAsync(250)
  expect(onFinished).toHaveBeenCalledOnce()

  storage.triggerSync.mockRejectedValue(new Error('File not downloadable at path /lost'))
  void openCloudFiles().download('/lost').then(onFinished)
  await vi.advanceTimersByTimeAsync(30_000)
  expect(onFinished).toHaveBeenCalledTimes(2)
})
