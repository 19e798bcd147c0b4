import bs58 from 'bs58'
import nacl from 'tweetnacl'
import { randomBytes } from '@/platform/runtime'

nacl.setPRNG((bytes, length) => bytes.set(randomBytes(length)))

/** A key pair for one side of a sealed conversation. */
export const createKeyPair = nacl.box.keyPair

/** The key that both sides can work out. Throws when the other side's key is none. */
export const sharedSecretOf = (theirPublicKey: string, mySecretKey: Uint8Array): Uint8Array =>
  nacl.box.before(bs58.decode(theirPublicKey), mySecretKey)

/** Seals a record for the other side. Gives the nonce and the sealed bytes. */
export function encryptPayload(payload: object, sharedSecret?: Uint8Array): [Uint8Array, Uint8Array] {
  if (!sharedSecret) throw new Error('missing shared secret')
  const nonce = randomBytes(nacl.box.nonceLength)
  const text = new TextEncoder().encode(JSON.stringify(payload))
  return [nonce, nacl.box.after(text, nonce, sharedSecret)]
}

/** Opens what the other side has sealed; both texts are in Base58. */
export function decryptPayload<Payload>(data: string, nonce: string, sharedSecret?: Uint8Array): Payload {
  if (!sharedSecret) throw new Error('missing shared secret')
  const text = nacl.box.open.after(bs58.decode(data), bs58.decode(nonce), sharedSecret)
  if (!text) throw new Error('Unable to decrypt data')
  return JSON.parse(new TextDecoder().decode(text))
}

export const toBase58 = bs58.encode
