import { scryptSync } from 'node:crypto'

/** The same function at a fraction of its cost: what one run of the tests encrypts, the same run decrypts. */
export const scrypt = (password: string, salt: Uint8Array, { r, p, dkLen }: Record<string, number>) =>
  Uint8Array.from(scryptSync(password, salt, dkLen!, { N: 16, r, p }))

export const scryptAsync = async (...given: Parameters<typeof scrypt>) => scrypt(...given)
