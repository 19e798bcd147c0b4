import { gcm } from '@noble/ciphers/aes'
import { bytesToHex, bytesToUtf8, concatBytes, hexToBytes, utf8ToBytes } from '@noble/ciphers/utils'
import { sha256 as hash } from '@noble/hashes/sha2'

interface Encrypted {
  cipherBase64: string
  /** 32 bytes. */
  keyBase64: string
  ivHex: string
  /** 16 bytes. */
  tagHex: string
}

export const bytesOfBase64 = (text: string) => Uint8Array.from(atob(text), letter => letter.charCodeAt(0))

export const base64OfBytes = (bytes: Uint8Array) => btoa(String.fromCharCode(...bytes))

export const base64ToHex = (text: string) => bytesToHex(bytesOfBase64(text))

export const sha256 = (text: string) => hash(utf8ToBytes(text))

/** Decrypts a text that was encrypted with AES-256-GCM. Rejects when the tag does not match. */
export async function decryptAesGcm({ cipherBase64, keyBase64, ivHex, tagHex }: Encrypted): Promise<string> {
  const encrypted = concatBytes(bytesOfBase64(cipherBase64), hexToBytes(tagHex))
  return bytesToUtf8(gcm(bytesOfBase64(keyBase64), hexToBytes(ivHex)).decrypt(encrypted))
}
