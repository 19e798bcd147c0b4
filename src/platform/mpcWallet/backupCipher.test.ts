import { describe, expect, it } from 'vitest'
import { decryptShare, decryptShareInSteps, encryptShare, encryptShareInSteps } from './backupCipher'

const KEY = '4c0883a69102937d6231471b5dbb6204fe5129617082792ae468d01a3f362318'
const PASSWORD = 'kB7vQ2mZx9Lr4TfYc8Wd1N'

/** Written once and kept: backups made today must open for ever. Its low cost keeps the tests quick. */
const KEPT = {
  version: 1,
  kdf: 'scrypt',
  cost: { N: 2, r: 1, p: 1 },
  salt: '000102030405060708090a0b0c0d0e0f',
  cipher: 'xchacha20-poly1305',
  nonce: '101112131415161718191a1b1c1d1e1f2021222324252627',
  data: '0cfc6de63178bbaa8d034ff3aa78af12bf5851d0669e167159e2bf967e93772165de977178e8a41e525db813d2d4bab4',
}

const kept = (changes: object = {}) => JSON.stringify({ ...KEPT, ...changes })

describe('backup of the wallet key', () => {
  it('opens with its password, whichever way it was written and read', { timeout: 30_000 }, async () => {
    expect(await decryptShareInSteps(encryptShare(`0x${KEY}`, PASSWORD), PASSWORD)).toBe(KEY)
    expect(decryptShare(await encryptShareInSteps(KEY, PASSWORD), PASSWORD)).toBe(KEY)
    expect(decryptShare(kept(), PASSWORD)).toBe(KEY)
  })

  it.each([
    ['a wrong password', kept(), `${PASSWORD} `, 'The password does not open the wallet backup'],
    [
      'changed data',
      kept({ data: '00'.repeat(48) }),
      PASSWORD,
      'The password does not open the wallet backup',
    ],
    ['another format', kept({ version: 2 }), PASSWORD, 'The wallet backup cannot be read'],
    [
      'a cost that would hang the app',
      kept({ cost: { N: 2 ** 30, r: 8, p: 1 } }),
      PASSWORD,
      'cannot be read',
    ],
    ['no JSON', 'not a backup', PASSWORD, 'The wallet backup cannot be read'],
    ['nothing', 'null', PASSWORD, 'The wallet backup cannot be read'],
  ])('refuses %s', async (_, text, password, message) => {
    expect(() => decryptShare(text, password)).toThrow(message)
    await expect(decryptShareInSteps(text, password)).rejects.toThrow(message)
  })
})
