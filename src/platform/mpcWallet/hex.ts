import { hexToBytes } from '@noble/hashes/utils'

/** The bytes of a hex text with or without "0x". The message of a failure never quotes the text. */
export function bytesOf(hex: string, length: number): Uint8Array {
  const digits = hex.startsWith('0x') ? hex.slice(2) : hex
  if (digits.length !== length * 2 || !/^[0-9a-f]*$/i.test(digits)) {
    throw new Error(`Expected ${length} bytes in hex`)
  }
  return hexToBytes(digits)
}
