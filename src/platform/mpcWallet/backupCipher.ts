import { xchacha20poly1305 } from '@noble/ciphers/chacha'
import { randomBytes } from '@noble/ciphers/webcrypto'
import { scrypt } from '@noble/hashes/scrypt'
import { bytesToHex, hexToBytes } from '@noble/hashes/utils'
import { MPC_ERRORS } from './contract'
import { addressOf } from './evmKey'
import { bytesOf } from './hex'

/** What a backup text says about itself, so that later versions can still open it. Bytes stand in hex. */
interface Backup {
  version: 1
  /** Whose key it holds: whoever keeps the wallet's backup must not take that of another key. */
  address?: string
  kdf: 'scrypt'
  cost: { N: number; r: number; p: number }
  salt: string
  cipher: 'xchacha20-poly1305'
  nonce: string
  data: string
}

/**
 * The whole app stands still while the key is derived: the library's asynchronous way lets in neither touch nor drawing.
 * The phones' engine may take fifty times as long as Node, where this cost is 3 ms. It need not protect the password,
 * which is generated and beyond guessing.
 */
const COST = { N: 2 ** 10, r: 8, p: 1 }

/** What the first backups ask for. The text comes from outside: any other cost is refused, not tried. */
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
    // Told below: the parser's own message would quote the text.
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

/** The address of the key in a backup text, which needs no password. */
export const addressInBackup = (text: string): string | undefined => readBackup(text).address

/** Encrypts a private key (hex, with or without "0x") under the backup password. */
export function encryptShare(privateKey: string, password: string): string {
  const salt = randomBytes(SALT_LENGTH)
  return seal(privateKey, scrypt(password, salt, keyOptions(COST)), salt)
}

/** Gives the private key (hex without "0x"); throws on a wrong password, a changed and an unreadable text. */
export function decryptShare(cipherText: string, password: string): string {
  const backup = readBackup(cipherText)
  return open(backup, scrypt(password, hexToBytes(backup.salt), keyOptions(backup.cost)))
}
