import { xchacha20poly1305 } from '@noble/ciphers/chacha'
import { randomBytes } from '@noble/ciphers/webcrypto'
import { scrypt } from '@noble/hashes/scrypt'
import { bytesToHex, hexToBytes } from '@noble/hashes/utils'
import { MPC_ERRORS } from './contract'
import { addressOf } from './evmKey'
import { bytesOf } from './hex'

/**
 * The content of a backup. It names the encryption with all its parameters, so that later versions can still open it.
 * Bytes are in hex.
 */
interface Backup {
  version: 1
  /**
   * The address of the encrypted key. With it, the code that stores a wallet's backup can reject the backup of another
   * key.
   */
  address?: string
  kdf: 'scrypt'
  cost: { N: number; r: number; p: number }
  salt: string
  cipher: 'xchacha20-poly1305'
  nonce: string
  data: string
}

/**
 * The app freezes while the key is derived, because even the asynchronous version of the library blocks touches and
 * rendering. This cost takes 3 ms in Node, and up to fifty times as long on a phone. It may be this low because the
 * password is generated and cannot be guessed.
 */
const COST = { N: 2 ** 10, r: 8, p: 1 }

/**
 * The cost of the first backups. Every other cost is rejected: a backup comes from outside, and a high cost in it could
 * freeze the app.
 */
const FIRST_COST = { ...COST, N: 2 ** 14 }

const SALT_LENGTH = 16
const NONCE_LENGTH = 24
const KEY_LENGTH = 32
const PRIVATE_KEY_LENGTH = 32

const isHex = (text: unknown, length?: number): text is string =>
  typeof text === 'string' &&
  /^([0-9a-f]{2})+$/.test(text) &&
  (length === undefined || text.length === length * 2)

const isKnownCost = (cost: Partial<Backup['cost']> | undefined) =>
  [COST, FIRST_COST].some(({ N, r, p }) => cost?.N === N && cost.r === r && cost.p === p)

function readBackup(text: string): Backup {
  let backup: Partial<Backup> | null = null
  try {
    backup = JSON.parse(text)
  } catch {
    // The error is thrown below, because the parser's own message would quote the backup.
  }
  const readable =
    backup?.version === 1 &&
    backup.kdf === 'scrypt' &&
    backup.cipher === 'xchacha20-poly1305' &&
    isKnownCost(backup.cost) &&
    isHex(backup.salt, SALT_LENGTH) &&
    isHex(backup.nonce, NONCE_LENGTH) &&
    isHex(backup.data)
  if (!readable) throw new Error(MPC_ERRORS.unreadableBackup)
  return backup as Backup
}

const keyOptions = (cost: Backup['cost']) => ({ ...cost, dkLen: KEY_LENGTH })

function seal(privateKey: string, key: Uint8Array, salt: Uint8Array): string {
  const nonce = randomBytes(NONCE_LENGTH)
  const backup: Backup = {
    version: 1,
    address: addressOf(privateKey),
    kdf: 'scrypt',
    cost: COST,
    salt: bytesToHex(salt),
    cipher: 'xchacha20-poly1305',
    nonce: bytesToHex(nonce),
    data: bytesToHex(xchacha20poly1305(key, nonce).encrypt(bytesOf(privateKey, PRIVATE_KEY_LENGTH))),
  }
  return JSON.stringify(backup)
}

function open(backup: Backup, key: Uint8Array): string {
  try {
    return bytesToHex(xchacha20poly1305(key, hexToBytes(backup.nonce)).decrypt(hexToBytes(backup.data)))
  } catch {
    throw new Error(MPC_ERRORS.wrongPassword)
  }
}

/** Reads the address of the encrypted key from a backup. This needs no password. */
export const addressInBackup = (text: string): string | undefined => readBackup(text).address

/** Encrypts a private key (hex, with or without "0x") with the backup password. */
export function encryptShare(privateKey: string, password: string): string {
  const salt = randomBytes(SALT_LENGTH)
  return seal(privateKey, scrypt(password, salt, keyOptions(COST)), salt)
}

/**
 * Returns the private key as hex without "0x". Throws if the password is wrong, and if the backup was changed or cannot
 * be read.
 */
export function decryptShare(cipherText: string, password: string): string {
  const backup = readBackup(cipherText)
  return open(backup, scrypt(password, hexToBytes(backup.salt), keyOptions(backup.cost)))
}
