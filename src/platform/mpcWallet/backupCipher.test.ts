import { describe, expect, it } from 'vitest'
import { decryptShare, encryptShare } from './backupCipher'

const KEY = '4c0883a69102937d6231471b5dbb6204fe5129617082792ae468d01a3f362318'
const PASSWORD = 'kB7vQ2mZx9Lr4TfYc8Wd1N'

/** One of the first backups, with the cost that was used then. The app must always be able to open it. */
const FIRST_BACKUP = {
  version: 1,
  kdf: 'scrypt',
  cost: { N: 2 ** 14, r: 8, p: 1 },
  salt: '000102030405060708090a0b0c0d0e0f',
  cipher: 'xchacha20-poly1305',
  nonce: '101112131415161718191a1b1c1d1e1f2021222324252627',
  data: 'fadfa784a84f719f4ef8bb76a6ff31b5061ecf3cb67ac4d2bedaf44465254fbaec3db95614f51d34e124f22c4def621e',
}

const firstBackup = (changes: object = {}) => JSON.stringify({ ...FIRST_BACKUP, ...changes })

describe('backup of the wallet key', () => {
  it('opens with its password, whenever it was written', () => {
    expect(decryptShare(encryptShare(`0x${KEY}`, PASSWORD), PASSWORD)).toBe(KEY)
    expect(decryptShare(firstBackup(), PASSWORD)).toBe(KEY)
  })

  it.each([
    ['a wrong password', firstBackup(), `${PASSWORD} `, 'The password does not open the wallet backup'],
    [
      'changed data',
      firstBackup({ data: '00'.repeat(48) }),
      PASSWORD,
      'The password does not open the wallet backup',
    ],
    ['another format', firstBackup({ version: 2 }), PASSWORD, 'The wallet backup cannot be read'],
    [
      'a cost that would hang the app',
      firstBackup({ cost: { N: 2, r: 1, p: 2 ** 16 } }),
      PASSWORD,
      'cannot be read',
    ],
    ['no JSON', 'not a backup', PASSWORD, 'The wallet backup cannot be read'],
    ['nothing', 'null', PASSWORD, 'The wallet backup cannot be read'],
  ])('refuses %s', (_, text, password, message) => {
    expect(() => decryptShare(text, password)).toThrow(message)
  })
})
