import bs58 from 'bs58'
import nacl from 'tweetnacl'
import { randomBytes } from '@/platform/runtime'

nacl.setPRNG((bytes, length) => bytes.set(randomBytes(length)))

/** Creates the key pair for one side of an encrypted connection. */
export const createKeyPair = nacl.box.keyPair

/** Derives the secret that both sides share. Throws if the other side's key is invalid. */
export const sharedSecretOf = (theirPublicKey: string, mySecretKey: Uint8Array): Uint8Array =>
  nacl.box.before(bs58.decode(theirPublicKey), mySecretKey)

/** Encrypts an object for the other side. Returns the nonce and the encrypted bytes. */
export function encryptPayload(payload: object, sharedSecret?: Uint8Array): [Uint8Array, Uint8Array] {
  if (!sharedSecret) throw new Error('missing shared secret')
  const nonce = randomBytes(nacl.box.nonceLength)
  const text = new TextEncoder().encode(JSON.stringify(payload))
  return [nonce, nacl.box.after(text, nonce, sharedSecret)]
}

/** Decrypts an object from the other side. `data` and `nonce` are in Base58. */
export function decryptPayload<Payload>(data: string, nonce: string, sharedSecret?: Uint8Array): Payload {
  if (!sharedSecret) throw new Error('missing shared secret')
  const text = nacl.box.open.after(bs58.decode(data), bs58.decode(nonce), sharedSecret)
  if (!text) throw new Error('Unable to decrypt data')
  return JSON.parse(new TextDecoder().decode(text))
}

export const toBase58 = bs58.encode
