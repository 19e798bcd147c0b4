import { randomBytes } from '@/platform/runtime'

const CHARACTERS = 'abcdefghijklmnopqrstuvwxyzABCDEFGHIJKLMNOPQRSTUVWXYZ0123456789'
const LENGTH = 22

/** Bytes from here on would favour the first characters. */
const FIRST_UNEVEN = 256 - (256 % CHARACTERS.length)

/** A backup password: every character is equally likely at every place. */
export function generatePassword(): string {
  let password = ''
  while (password.length < LENGTH) {
    for (const byte of randomBytes(LENGTH)) {
      if (byte < FIRST_UNEVEN && password.length < LENGTH) password += CHARACTERS[byte % CHARACTERS.length]
    }
  }
  return password
}
