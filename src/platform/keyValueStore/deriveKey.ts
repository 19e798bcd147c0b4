import { utf8ToBytes } from '@noble/ciphers/utils'
import { sha256 } from '@noble/hashes/sha2'

/** Derives a key of 32 bytes from a string of any length. */
export const deriveKey = (encryptionKey: string): Uint8Array => sha256(utf8ToBytes(encryptionKey))
