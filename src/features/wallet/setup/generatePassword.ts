import { randomBytes } from '@/platform/runtime'

const CHARACTERS = 'abcdefghijklmnopqrstuvwxyzABCDEFGHIJKLMNOPQRSTUVWXYZ0123456789'
const LENGTH = 22

/** Bytes from this value on are skipped, because they would make the first characters more likely. */
const FIRST_UNEVEN = 256 - (256 % CHARACTERS.length)

/** Generates a backup password. At every position, each character is equally likely. */
export function generatePassword(): string {
  let password = ''
  while (password.length < LENGTH) {
    for (const byte of randomBytes(LENGTH)) {
      if (byte < FIRST_UNEVEN && password.length < LENGTH) password += CHARACTERS[byte % CHARACTERS.length]
    }
  }
  return password
}
