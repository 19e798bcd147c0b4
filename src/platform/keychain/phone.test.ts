import { expect, it, vi } from 'vitest'

const library = vi.hoisted(() => ({ getGenericPassword: vi.fn() }))
vi.mock('react-native-keychain', () => library)
vi.mock('expo-local-authentication', () => ({}))

// Tests import the browser version by default. This imports the version for phones.
const { keychain } = await vi.importActual<typeof import('.')>('./index.ts')

const LOST_KEY =
  'Decryption failed: Authentication tag verification failed. This usually indicates that the encrypted data was ' +
  'modified, corrupted, or is being decrypted with the wrong key.'

it('treats an entry as missing if Android has lost its key', async () => {
  library.getGenericPassword.mockRejectedValue(new Error(LOST_KEY))
  expect(await keychain.read('share')).toBeUndefined()
})

it.each([
  'Could not access Keystore',
  'Failed to obtain information about key',
  'Interactive mode required but unavailable.',
  'Keystore operation failed',
])('rejects on an error that can be temporary: %s', async message => {
  library.getGenericPassword.mockRejectedValue(new Error(message))
  await expect(keychain.read('share')).rejects.toThrow(message)
})
