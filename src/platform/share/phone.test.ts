import { expect, it, vi } from 'vitest'

const system = vi.hoisted(() => ({ OS: 'android' }))
const shareText = vi.hoisted(() => vi.fn(async () => {}))
const shareAsync = vi.hoisted(() => vi.fn(async () => {}))
const files = vi.hoisted(() => new Map<string, string>())
vi.mock('react-native', () => ({ Platform: system, Linking: {}, Share: { share: shareText } }))
vi.mock('expo-sharing', () => ({ shareAsync }))
vi.mock('expo-file-system', () => ({
  Paths: { cache: 'cache' },
  File: class {
    uri: string
    constructor(folder: string, name: string) {
      this.uri = `${folder}/${name}`
    }
    get exists() {
      return files.has(this.uri)
    }
    write = (text: string) => void files.set(this.uri, text)
    delete = () => void files.delete(this.uri)
  },
}))

// Tests import the browser version by default. This imports the version for phones.
const importShare = async () => {
  vi.resetModules()
  return (await vi.importActual<typeof import('.')>('./index.ts')).share
}
const long = 'x'.repeat(600_000)

it('shares on Android a text that the system would refuse as a file, and deletes it at the next start', async () => {
  const share = await importShare()
  await share.toAny('Log', 'short')
  expect(shareText).toHaveBeenCalledWith({ message: 'short' }, { dialogTitle: 'Log' })
  expect(files.size).toBe(0)

  await share.toAny('Log', long)
  expect(shareText).toHaveBeenCalledOnce()
  expect(shareAsync).toHaveBeenCalledWith('cache/shared.txt', { dialogTitle: 'Log', mimeType: 'text/plain' })
  expect(files.get('cache/shared.txt')).toBe(long)

  await share.deleteFile()
  await share.deleteFile()
  expect(files.size).toBe(0)
})

it('shares every text as a text on iPhones', async () => {
  system.OS = 'ios'
  const share = await importShare()
  await share.toAny('Log', long)
  expect(shareText).toHaveBeenLastCalledWith({ message: long }, { dialogTitle: 'Log' })
  expect(files.size).toBe(0)
})
