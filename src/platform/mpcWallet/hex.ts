import { hexToBytes } from '@noble/hashes/utils'

/**
 * Converts hex, with or without "0x", to bytes. The error message never quotes the text, because it can be a private
 * key.
 */
export function bytesOf(hex: string, length: number): Uint8Array {
  const digits = hex.startsWith('0x') ? hex.slice(2) : hex
  if (digits.length !== length * 2 || !/^[0-9a-f]*$/i.test(digits)) {
    throw new Error(`Expected ${length} bytes in hex`)
  }
  return hexToBytes(digits)
}
