import { secp256k1 } from '@noble/curves/secp256k1'
import { keccak_256 } from '@noble/hashes/sha3'
import { bytesToHex, concatBytes, utf8ToBytes } from '@noble/hashes/utils'
import { bytesOf } from './hex'

const KEY_LENGTH = 32
const HASH_LENGTH = 32
const SIGNATURE_LENGTH = 65

/** The last byte of a signature is 27 or 28. It tells which of two possible public keys belongs to the signature. */
const FIRST_RECOVERY_BYTE = 27

/** Creates a private key from secure random values, as hex without "0x". */
export const createPrivateKey = (): string => bytesToHex(secp256k1.utils.randomSecretKey())

/**
 * Adds the checksum to an address: a letter becomes a capital if the hash of the address has a digit of 8 or more at
 * its position.
 */
function withChecksum(address: string): string {
  const marks = bytesToHex(keccak_256(utf8ToBytes(address)))
  const letters = [...address].map((letter, at) =>
    Number(`0x${marks[at]}`) >= 8 ? letter.toUpperCase() : letter,
  )
  return `0x${letters.join('')}`
}

function addressOfPublicKey(publicKey: Uint8Array): string {
  const uncompressed = secp256k1.Point.fromHex(publicKey).toBytes(false)
  return withChecksum(bytesToHex(keccak_256(uncompressed.subarray(1)).subarray(-20)))
}

/** The EVM address of a private key, with "0x" and checksum. */
export const addressOf = (privateKey: string): string =>
  addressOfPublicKey(secp256k1.getPublicKey(bytesOf(privateKey, KEY_LENGTH)))

/** Signs a 32-byte hash without hashing it again. Returns r, s and v (27 or 28) as hex without "0x". */
export function signHash(hash: string, privateKey: string): string {
  const signature = secp256k1.sign(bytesOf(hash, HASH_LENGTH), bytesOf(privateKey, KEY_LENGTH), {
    prehash: false,
  })
  const recoveryByte = Uint8Array.of(FIRST_RECOVERY_BYTE + signature.recovery)
  return bytesToHex(concatBytes(signature.toBytes('compact'), recoveryByte))
}

/** Returns the address whose key made the signature. Throws if no key can have made it. */
export function recoverAddress(hash: string, signature: string): string {
  const bytes = bytesOf(signature, SIGNATURE_LENGTH)
  const recovery = bytes[SIGNATURE_LENGTH - 1]! - FIRST_RECOVERY_BYTE
  const point = secp256k1.Signature.fromBytes(bytes.subarray(0, -1), 'compact')
    .addRecoveryBit(recovery)
    .recoverPublicKey(bytesOf(hash, HASH_LENGTH))
  return addressOfPublicKey(point.toBytes())
}
