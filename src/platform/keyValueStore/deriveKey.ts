import { utf8ToBytes } from '@noble/ciphers/utils'
import { sha256 } from '@noble/hashes/sha2'

/** 32 bytes from a key text of any length. */
export const deriveKey = (encryptionKey: string): Uint8Array => sha256(utf8ToBytes(encryptionKey))
