import './random'
import { Buffer } from 'buffer'
import { v7 } from 'uuid'

/** Some libraries expect the byte buffer to be global. */
export function installBuffer(): void {
  globalThis.Buffer ??= Buffer as unknown as typeof globalThis.Buffer
}

/** A version-7 UUID: ids of later runs sort behind those of earlier ones. */
export const newSessionId = (): string => v7()

export const randomBytes = (length: number): Uint8Array => crypto.getRandomValues(new Uint8Array(length))
