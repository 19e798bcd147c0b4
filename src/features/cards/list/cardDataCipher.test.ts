import { createCipheriv, createHash, randomBytes } from 'node:crypto'
import { expect, test } from 'vitest'
import { decryptApiResponse, deriveAesKeyFromJwt } from './cardDataCipher'

const TOKEN = 'aaa.bbb.ccc'
const CARD = {
  card_number: '5555555555554444',
  expiration_date: '12/28',
  security_password: '123',
  cardholder_name: 'ANNA CRUZ',
}

/** Encrypts like the backend, with Node's own crypto library. */
function encrypt(text: string, { token = TOKEN, ivLength = 12 } = {}) {
  const iv = randomBytes(ivLength)
  const cipher = createCipheriv('aes-256-gcm', createHash('sha256').update(token).digest(), iv)
  const encrypted = Buffer.concat([cipher.update(text, 'utf8'), cipher.final(), cipher.getAuthTag()])
  return `${iv.toString('base64')}.${encrypted.toString('base64')}`
}

test('decrypts data that was encrypted for its token, with any length of the initialisation vector', async () => {
  expect(await deriveAesKeyFromJwt(TOKEN)).toBe('zoh6juzga6MpwYi5z4cr2KcKDDVCdf48Q1RQAkeEyd4=')
  const holder = { ...CARD, cardholder_name: 'ZOË ÅS' }
  expect(await decryptApiResponse(TOKEN, encrypt(JSON.stringify(holder)))).toEqual(holder)
  expect(await decryptApiResponse(TOKEN, `${encrypt(JSON.stringify(CARD), { ivLength: 16 })}.more`)).toEqual(
    CARD,
  )
})

test.each([
  ['encrypted for another token', encrypt('{}', { token: 'other' })],
  ['no JSON', encrypt('{"card_number":')],
  ['nothing but a tag', 'AAECAwQFBgcICQoL.AAECAwQFBgcICQoLDA0ODw=='],
])('rejects data that is %s', async (_, response) => {
  await expect(decryptApiResponse(TOKEN, response)).rejects.toThrow(/^API response decryption failed: /)
})

test('rejects invalid Base64', async () => {
  await expect(decryptApiResponse(TOKEN, 'no Base64!')).rejects.toThrow()
})
