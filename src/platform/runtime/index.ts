import './random'
import { Buffer } from 'buffer'
import { v7 } from 'uuid'

/** Some libraries expect `Buffer` to be global. */
export function installBuffer(): void {
  globalThis.Buffer ??= Buffer as unknown as typeof globalThis.Buffer
}

/** Creates a version-7 UUID: the IDs of later sessions sort after earlier ones. */
export const newSessionId = (): string => v7()

export const randomBytes = (length: number): Uint8Array => crypto.getRandomValues(new Uint8Array(length))
